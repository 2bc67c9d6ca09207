using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Hud;

// A card on its way to the field.
public sealed partial class MainDuJoueur
{
    private const float reduiteSurLeTerrain = 1 / 2.25f;

    /// <summary>How far the nectar may be from the price for a card to wait for it.</summary>
    private const float presqueAssez = 0.35f;

    private MapCollider depot;

    /// <summary>Where the finger is on the lanes.</summary>
    /// <param name="EtageChoisi">The floor as a play names it: from the other side.</param>
    private readonly record struct MapCollider(bool InZonePlacement, Floor EtageChoisi, float CursorPos)
    {
        /// <summary>The floor on which the fighters come.</summary>
        public Floor Voie => EtageChoisi.Autre;
    }

    private void AffichageCarteSurPosition()
    {
        var carte = Cartes[CardSelected];
        carte.KillTweens();
        depot = SousLeDoigt();
        var (but, taille) = (Input.Position, reduiteSurLeTerrain);
        if (depot.InZonePlacement)
        {
            var permis = GestionnaireStacks.CheckCanLance(CardSelected, depot.Voie) is Refus.Aucun or Refus.PasAssezDeNectar;
            Visee.AffichageZoneSousDoigt(carte.monStack!, depot.Voie, GestionnaireStacks.GetPosCursor ?? Arrivee(), permis);
            if (permis) but = Visee.AuDessus;
        }
        else
        {
            Visee.EnleveSelecteur();
            var pleine = repos.Taille * ScaleMax;
            taille = Math.Clamp(pleine - (carte.Y - Place(CardSelected).Y) / 250, reduiteSurLeTerrain, pleine);
        }

        var (part, avant) = (Elan, carte.X);
        carte.WorldPosition = Vector2.Lerp(carte.WorldPosition, but, part);
        carte.Scale = Vector2.Lerp(carte.Scale, new(taille), part);
        carte.Rotation += (Math.Clamp((avant - carte.X) * 0.9f, -16, 16) - carte.Rotation) * part;
        SelecteurCarte.Active = false;
    }

    private void PoseCarte(bool annulee)
    {
        tenue = false;
        if (annulee)
        {
            // Otherwise the click with which the player comes back to the window would play it.
            DeselectionCarte();
            return;
        }

        // A quick flick may end in the frame in which it reaches the field.
        depot = SousLeDoigt();
        if (!depot.InZonePlacement)
        {
            Visee.EnleveSelecteur();
            return;
        }

        var jauge = PartieController.JaugeJ1;
        var manque = Cartes[CardSelected].monStack!.Price - jauge.GetElixirQuantite;
        var refus = GestionnaireStacks.CheckCanLance(CardSelected, depot.Voie);
        if (refus == Refus.PasAssezDeNectar && manque < presqueAssez && !jauge.Frozen) nectarWait = Run(AttendreLeNectar(manque));
        else Jouer();
    }

    private IEnumerator<Wait> AttendreLeNectar(float manque)
    {
        WaitingSoonReady = true;
        var carte = Cartes[CardSelected];
        Visee.AffichageZoneSousDoigt(carte.monStack!, depot.Voie, GestionnaireStacks.GetPosCursor ?? Arrivee(), permis: true);
        carte.MoveWorldTo(Visee.AuDessus, 0.125f);
        carte.ScaleTo(reduiteSurLeTerrain, 0.05f);

        // The nectar may not come at all: the gauge freezes, or a lesson empties it.
        var parUnite = (PartieController.TimeSoonOver ? 2.75f : 4) * (PartieController.JaugeJ1.NectarBoost ? 0.8f : 1);
        var auPlusTard = Time.Now + Math.Max(0.2f, manque) * parUnite + 0.5f;
        yield return Wait.Until(() => carte.monStack!.isFull || Time.Now >= auPlusTard);

        // The referee may count a little behind this gauge, and would refuse the card.
        yield return Wait.For(0.1f);

        WaitingSoonReady = false;
        Jouer();
    }

    private void Jouer()
    {
        var refus = GestionnaireStacks.Jouer(CardSelected, depot.Voie, Arrivee());
        if (refus == Refus.Aucun) DeselectionCarte();
        else Refuser(refus);
    }

    private void Refuser(Refus refus)
    {
        Visee.EnleveSelecteur();
        var pourquoi = refus switch
        {
            Refus.PasChezLAdversaire => Textes.DeposeChezToi,
            Refus.SeulementChezLAdversaire => Textes.DeposeChezLAdversaire,
            Refus.AutreCarte => Textes.JoueLaCarteMontree,
            Refus.PasAssezDeNectar => Textes.PasAssezDeNectar,
            _ => null,
        };
        if (pourquoi is null) return;

        // Advice is light: it stands over the red of the other floor.
        var couleur = new SKColor(refus == Refus.PasAssezDeNectar ? Palette.Alerte : Palette.OrClair);
        AffichageInfos.AfficheMessage(pourquoi, couleur, pied: ModelJoueur.is_tuto ? SolDuHaut : null);
        SoundManager.CallSound(_IDSon.BoutonNegatif, 0.6f);
        if (refus == Refus.PasAssezDeNectar) JaugeAffichee.Owner.Secouer();
        if (refus == Refus.AutreCarte) DeselectionCarte();
    }

    /// <summary>In a lesson the queen speaks between the floors: messages stand on the upper one.</summary>
    private static float? SolDuHaut => Camera.Main?.WorldToScreen(SurLeTerrain.Place(SurLeTerrain.VoieDuHaut, 0)).Y;

    private float Arrivee() => ReglesDeDepot.Place(Cartes[CardSelected].monStack!.StackFruit.num, depot.Voie, depot.CursorPos);

    /// <summary>The finger is measured on the plane of the fighters, not on that of the hand.</summary>
    private MapCollider SousLeDoigt()
    {
        if (Camera.Main is not { } camera || MapController.instance is null || !Visee.Contient(Input.Position)) return default;

        var point = camera.ScreenToWorld(Input.Position);
        var voie = point.Y >= SurLeTerrain.Milieu ? SurLeTerrain.VoieDuHaut : SurLeTerrain.VoieDuHaut.Autre;
        return new(InZonePlacement: true, EtageChoisi: voie.Autre, point.X - SurLeTerrain.Place(voie, 0).X);
    }
}
