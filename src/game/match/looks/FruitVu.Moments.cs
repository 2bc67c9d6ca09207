using Pellomar.Game.Match.Fight;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

// What happens once: it comes, it is struck, it leaves.
public partial class FruitVu
{
    private ClockSpawn? pendule;

    public void PopSpawnFX(int coutnectar)
    {
        Effets.Eclosion.Jouer(Etage, Owner.WorldPosition, 1, Ia._isLeft ? bleu : rouge);
        Effets.Feuilles.Jouer(Etage, Owner.WorldPosition);
        if (Ia._isLeft && coutnectar > 0 && ModelJoueur.partie_gagne > 0)
            ControllerCombat.PopuneGoutte(Owner.WorldPosition + new Vector2(0, 3.25f), -coutnectar, 0.55f);
    }

    public void Compter(float secondes)
    {
        if (pendule is null) tete.Add(pendule = new ClockSpawn { Taille = 0.4f, Y = 0.12f });
        pendule.CallClock(secondes, Ia._isLeft);
    }

    public void DoFxCoupSurFruit() =>
        Effets.Impact.Jouer(Etage, Milieu + new Vector2(Whim.Between(-0.25f, 0.35f), Whim.Between(-0.3f, 0.3f)), 1);

    public void PopMomoOnMe(KindOfMomoma mot)
    {
        Effets.Impact.Jouer(Etage, Milieu + new Vector2(Sens * 0.25f, 0));
        Momomato.PopUnMomomaAtPos(Owner.WorldPosition + new Vector2(0, 1), mot, Ia.FloorFruit);
    }

    public void PopUnPoufSurMoi(float taille) => Effets.Pouf.Jouer(Etage, Milieu, taille);

    public void PopunGrosCoeur() => Effets.GrosCoeur.Jouer(Etage, Sommet, 0.7f);

    /// <summary>It has made one nectar.</summary>
    public void Produire() => ControllerCombat.PopuneGoutte(Sommet + new Vector2(0, 0.4f), 1, 0.5f);

    public void Foudroyer() => Effets.Foudre.Jouer(Etage, Owner.WorldPosition);

    /// <summary>A spell slides off.</summary>
    public void Resister() => Effets.Bouclier.Jouer(Etage, Milieu);

    /// <summary>The gate swallows it, or lets it out.</summary>
    public void PopunSide(bool arrive)
    {
        Effets.Passage.Jouer(Etage, Owner.WorldPosition, 1, Ia._isLeft ? bleu : rouge);
        figure.KillTweens();
        if (arrive) figure.Jaillir();
        else figure.ScaleTo(0, 0.3f, Ease.InQuad);
    }

    /// <summary>It bursts: thrown back, a splash in its colour, a stain that stays a while.</summary>
    public virtual void Eclater()
    {
        var taille = Math.Abs(Owner.Scale.Y);
        Effets.Chute.Jouer(Etage, figure.WorldPosition, taille, null, dessin, !Ia._isLeft);
        ControllerCombat.InstancieExplosionAtPos(figure.WorldPosition, apparence.Jus, Ia.FloorFruit, taille);
    }

    /// <summary>Flyers come down first.</summary>
    public void Tomber()
    {
        var taille = Math.Abs(Owner.Scale.Y);
        var (voie, etage, depart) = (Ia.FloorFruit, Etage, figure.WorldPosition);
        var sol = depart - new Vector2(Sens * 0.5f, 3);
        var corps = new Sprite(dessin) { Scale = Owner.Scale, Order = Plans.Effets };
        etage.Add(corps);
        corps.WorldPosition = depart;
        Effets.Pouf.Jouer(etage, Milieu, taille);
        corps.RotateTo(Sens * 150, 0.5f);
        corps.MoveWorldTo(sol, 0.5f, Ease.InQuad).Then(() =>
        {
            corps.Destroy();
            Effets.Pouf.Jouer(etage, sol + new Vector2(0, 0.4f), taille * 1.2f);
            ControllerCombat.InstancieExplosionAtPos(sol, apparence.Jus, voie, taille);
        });
    }

    /// <summary>Lightning from it to another.</summary>
    public void Eclair(Abs_IA cible)
    {
        var (de, vers) = (Milieu, cible.Owner.WorldPosition + new Vector2(0, 0.7f));
        var rayon = Effets.Rayon.Jouer(Etage, (de + vers) / 2);
        rayon.Rotation = Abs_Projectile.Cap(de, vers);
        rayon.Scale = new(Math.Max(0.5f, Vector2.Distance(de, vers) / 3), 0.9f);
        Effets.Impact.Jouer(Etage, vers, 1.1f, null, "effets/impact-bleu");
    }
}
