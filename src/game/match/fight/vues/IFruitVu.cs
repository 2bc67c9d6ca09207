namespace Pellomar.Game.Match.Fight;

/// <summary>What a fighter tells its picture. Nothing here may change the course of a match.</summary>
public interface IFruitVu : ISignesVus
{
    int SortingOrderFruit { get; set; }

    void Preparer(Abs_IA ia);
    void EffectCantSpawn();
    void EffectCanSpawn();
    void PopSpawnFX();
    void Compter(float secondes);

    void GestionAffichageBarreDeVie();
    void Degat_Subit(bool poison, bool discret);
    void Soin_subit();
    void DoWhiteTint();
    void Montrer(Statut statut, bool actif);

    void DoFxCoupSurFruit();
    void PopMomoOnMe(KindOfMomoma mot, float hauteur = 1);
    void PopUnPoufSurMoi(float taille);
    void PopunGrosCoeur();
    void PopunSide(bool arrive);
    void Foudroyer();

    void Eclater();

    /// <param name="auSol">Called for each piece of it that lands.</param>
    void Tomber(Action auSol);
}

/// <summary>What a tower tells its picture.</summary>
public interface ITourVue : IFruitVu
{
    /// <summary>Turns its weapon to a point of the world, or back to rest.</summary>
    void Pointer(Vector2? cible);
    void RayonDeSoin(Abs_IA? cible);
    void LancerEtoile(int laquelle);

    /// <summary>The figure on top falls and bursts.</summary>
    void killfruit();

    /// <summary>The queen hangs in the air, falls, and stays crying on the ground.</summary>
    void Detroner(float attente, float chute);

    /// <summary>Only its ruins are left.</summary>
    void DisableTour();
}

/// <summary>What a shot tells its picture.</summary>
public interface ITirVu
{
    void Partir();

    /// <summary>The shot has struck.</summary>
    void Eclater();

    /// <summary>Its flight is over, with or without a strike.</summary>
    void Finir();
}

/// <summary>What a power's object tells its picture.</summary>
public interface IEnginVu
{
    /// <summary>One dart, arrow or bolt.</summary>
    void Tirer();
    void Faisceau(bool allume);
    void Monter(float hauteur);

    /// <summary>Turns it like a wheel that covers this many units a second.</summary>
    void Tourner(float vitesse);

    /// <summary>What appears in the air has none at first.</summary>
    void MontrerOmbre();
    void Fondre(float alpha, float duree, float? depuis = null);
}
