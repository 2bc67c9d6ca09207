using Pellomar.Game.Match.Fight;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

// What happens once: it comes, it is struck, it leaves.
public partial class FruitVu
{
    private ClockSpawn? pendule;

    public void PopSpawnFX()
    {
        Effets.Eclosion.Jouer(Etage, Owner.WorldPosition, 1, Ia._isLeft ? bleu : rouge);
        Effets.Feuilles.Jouer(Etage, Owner.WorldPosition);
    }

    public void Compter(float secondes)
    {
        if (pendule is null) tete.Add(pendule = new ClockSpawn { Taille = 0.4f, Y = 0.12f });
        pendule.CallClock(secondes, Ia._isLeft);
    }

    public void DoFxCoupSurFruit() =>
        Effets.Impact.Jouer(Etage, Milieu + new Vector2(VisualRandom.Between(-0.25f, 0.35f), VisualRandom.Between(-0.3f, 0.3f)), 1);

    public void PopMomoOnMe(KindOfMomoma mot, float hauteur = 1)
    {
        Effets.Impact.Jouer(Etage, Milieu + new Vector2(Sens * 0.25f, 0));
        Momomato.PopUnMomomaAtPos(Owner.WorldPosition + new Vector2(0, hauteur), mot, Ia.FloorFruit);
    }

    public void PopUnPoufSurMoi(float taille) => Effets.Pouf.Jouer(Etage, Milieu, taille);

    public void PopunGrosCoeur() => Effets.GrosCoeur.Jouer(Etage, Sommet, 0.7f);

    public void Foudroyer() => Effets.Foudre.Jouer(Etage, Owner.WorldPosition);

    /// <summary>The gate swallows it, or lets it out.</summary>
    public void PopunSide(bool arrive)
    {
        Effets.Passage.Jouer(Etage, Owner.WorldPosition, 1, Ia._isLeft ? bleu : rouge);
        figure.KillTweens();
        if (arrive) figure.Jaillir();
        else figure.ScaleTo(0, 0.3f, Ease.InQuad);
    }

    /// <summary>The fighter bursts: it is thrown back, with a splash in its colour and a stain that stays a while.</summary>
    public virtual void Eclater()
    {
        var taille = Math.Abs(Owner.Scale.Y);
        Effets.Chute.Jouer(Etage, figure.WorldPosition, taille * loupe.Scale.Y, null, dessin, !Ia._isLeft);
        ControllerCombat.InstancieExplosionAtPos(figure.WorldPosition, apparence.Jus, Ia.FloorFruit, taille);
    }
}
