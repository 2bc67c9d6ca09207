/*
 * Moves the chosen card with the finger and decides on release whether it is played. Suivre stores
 * the place under the finger in depot, and Lacher and Jouer rely on that last value, even after a
 * wait for nectar. A card that can be paid goes to GestionnaireStacks.Jouer, one that is nearly
 * affordable waits once, and the rest are refused.
 */
using SkiaSharp;

namespace Pellomar.Game;

// A card on its way to the field.
public sealed partial class MainDuJoueur
{
    private const float reduiteSurLeTerrain = 1 / 2.25f;

    /// <summary>How far the nectar may be from the price for a card to wait for it.</summary>
    private const float presqueAssez = 0.35f;

    private Depot depot;

    /// <summary>Where the finger is on the lanes.</summary>
    private readonly record struct Depot(bool SurLeTerrain, Floor Voie, float X);

    private void Suivre()
    {
        var carte = Cartes[Choisie];
        // A tween still running would pull the card against the moves below.
        carte.KillTweens();
        depot = SousLeDoigt();
        var (but, taille) = (Input.Position, reduiteSurLeTerrain);
        var num = carte.Stack!.StackFruit.num;
        if (depot.SurLeTerrain)
        {
            var permis = ReglesDeDepot.Permis(num, depot.Voie);
            Visee.Montrer(carte.Stack, depot.Voie, depot.X, permis);
            if (permis) but = Visee.AuDessus;
        }
        else
        {
            Visee.Cacher();
            // Off the lanes the card shrinks as Y grows: 125 units from its place take 0.5 off the
            // scale, within the two limits.
            taille = Math.Clamp(agrandieChoisie - (carte.Y - places[Choisie].Y) / 250, reduiteSurLeTerrain, agrandieChoisie);
        }

        var (part, avant) = (Elan, carte.X);
        carte.WorldPosition = Vector2.Lerp(carte.WorldPosition, but, part);
        carte.Scale = Vector2.Lerp(carte.Scale, new(taille), part);
        // The card leans against its movement: 10 units to the right aim at -9, and the lean stops
        // at 16 either way.
        carte.Rotation += (Math.Clamp((avant - carte.X) * 0.9f, -16, 16) - carte.Rotation) * part;
        Halo.Active = false;
    }

    private void Lacher(bool annulee)
    {
        tenue = false;
        var stack = Cartes[Choisie].Stack!;
        if (annulee || !depot.SurLeTerrain || !ReglesDeDepot.Permis(stack.StackFruit.num, depot.Voie))
        {
            Visee.Cacher();
            // Only a forbidden floor sounds; a cancelled drag or a release beside the lanes stays
            // silent.
            if (!annulee && depot.SurLeTerrain) SoundManager.CallSound(_IDSon.BoutonNegatif, 0.6f);
            return;
        }

        var jauge = PartieController.JaugeJ1;
        // At a price of 4, a gauge of 3.7 lacks 0.3 and waits, while 3.6 lacks 0.4 and is refused.
        var manque = stack.Price - jauge.GetElixirQuantite;
        if (stack.isFull) Jouer();
        else if (manque < presqueAssez && !jauge.Frozen) Run(AttendreLeNectar(manque));
        else PasAssez();
    }

    private IEnumerator<Wait> AttendreLeNectar(float manque)
    {
        attend = true;
        var parUnite = (PartieController.TimeSoonOver ? 2.75f : 4) * (PartieController.JaugeJ1.NectarBoost ? 0.8f : 1);
        // Lacking 0.3 at 4 seconds a unit waits 1.7 seconds. This is an estimate, so isFull is
        // asked again afterwards.
        yield return Wait.For(Math.Max(0.2f, manque) * parUnite + 0.5f);

        attend = false;
        if (PartieController.Stop) Deselectionner();
        else if (Cartes[Choisie].Stack!.isFull) Jouer();
        else PasAssez();
    }

    private void PasAssez()
    {
        Visee.Cacher();
        AffichageInfos.AfficheMessage(ModelTexte.GetTexte(860), new SKColor(0xffff7a66));
        SoundManager.CallSound(_IDSon.BoutonNegatif, 0.6f);
        LueurCout.Parent!.Secouer();
    }

    private void Jouer()
    {
        // Place and x are read before Deselectionner, which ends the choice they depend on.
        var place = Choisie;
        var x = ReglesDeDepot.Place(Cartes[place].Stack!.StackFruit.num, depot.Voie, depot.X);
        Deselectionner();
        GestionnaireStacks.Jouer(place, depot.Voie, x);
    }

    /// <summary>The finger is measured on the plane of the fighters, not on that of the hand.</summary>
    private Depot SousLeDoigt()
    {
        // The default has SurLeTerrain false, so a release here plays nothing.
        if (Camera.Main is not { } camera || MapController.instance is null || !Visee.Contient(Input.Position)) return default;

        var point = camera.ScreenToWorld(Input.Position);
        var voie = point.Y >= ViseeDeDepot.Milieu ? ViseeDeDepot.VoieDuHaut : ViseeDeDepot.VoieDuHaut.Autre;
        // X is counted from the own side's spawn point on that lane, as ReglesDeDepot expects.
        return new(true, voie, point.X - MapController.GetPositionSpawn(true, voie).X);
    }
}
