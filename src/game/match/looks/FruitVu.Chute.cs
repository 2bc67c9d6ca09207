using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

// The death of a flyer. Its pieces belong to the floor from then on: the fighter itself is already out of sight.
public partial class FruitVu
{
    /// <summary>A fall's splash is measured on the drawing, which the field shows at about half its size.</summary>
    private const float echelleDesTaches = 0.5f;

    private SceneObject? maBall;

    public void Tomber(Action auSol)
    {
        var chute = apparence.Chute;
        var duree = 0f;
        foreach (var parties in chute.Cadavres(dessin))
            duree = Math.Max(duree, FaisTomber(Detacher(parties, Plans.Tirs), chute, auSol));

        if (chute.Perd.Length > 0) PopUnPoufSurMoi(0.8f);
        if (chute.Ballon is { } ballon) LacherBallon(ballon);
        DecomposeOmbres(duree);
    }

    /// <summary>A copy of some parts, where they are now, that turns about its own middle.</summary>
    private SceneObject Detacher(string[] parties, int plan)
    {
        var image = new Sprite(Chute.Image(dessin, parties)) { Order = plan };
        var (entier, cadre) = (Pictures.Get(dessin), image.Picture.Area);
        var milieu = new Vector2(cadre.MidX - entier.Pivot.X, entier.Pivot.Y - cadre.MidY) / 100;
        image.Position = Dessin.Place(entier, image.Picture) - milieu;

        var morceau = new SceneObject("cadavre") { image };
        Etage.Add(morceau);
        morceau.Scale = Echelle;
        morceau.WorldPosition = figure.ToWorld(milieu);
        return morceau;
    }

    /// <summary>Seconds until it lands.</summary>
    private float FaisTomber(SceneObject morceau, Chute chute, Action auSol)
    {
        var voie = Ia.FloorFruit;
        var sol = new Vector2(morceau.WorldPosition.X, Owner.WorldPosition.Y - Altitude);
        var duree = VisualRandom.Between(chute.Duree.Min, chute.Duree.Max);
        morceau.Look.Grey = 0.3f;
        morceau.Children[0].ShakeRotation(9, chute.Attente + duree / 2);
        morceau.RotateTo(-Sens * chute.Bascule, chute.DureeBascule, Ease.InExpo);
        morceau.MoveWorldTo(sol + new Vector2(0, 0.3f), duree, chute.Allure).After(chute.Attente).Then(() =>
        {
            morceau.Destroy();
            if (chute.SeReleve && !PartieController.Stop) ControllerCombat.PopunPouf(sol - new Vector2(0, 0.5f), chute.Tache);
            else ControllerCombat.InstancieExplosionAtPos(sol, apparence.Jus, voie, chute.Tache * echelleDesTaches);
            if (!chute.SeReleve) auSol();
        });
        return chute.Attente + duree;
    }

    private void LacherBallon(string ballon)
    {
        maBall = Detacher([ballon], Plans.Effets);
        maBall.MoveWorldTo(maBall.WorldPosition with { Y = 25 }, 12, Ease.OutQuad).Then(maBall.Destroy);
    }

    private void DecomposeOmbres(float duree)
    {
        if (Corps.Ombre is null) return;

        var tache = Detacher(["ombre"], Plans.Taches);
        tache.Y -= Altitude;
        tache.Destroy(after: duree);
    }
}
