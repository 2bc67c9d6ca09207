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
    private readonly record struct MapCollider(bool InZonePlacement, Floor EtageChoisi, float CursorPos);

    private void AffichageCarteSurPosition()
    {
        var carte = Cartes[CardSelected];
        carte.KillTweens();
        depot = SousLeDoigt();
        var (but, taille) = (Input.Position, reduiteSurLeTerrain);
        var num = carte.Stack!.StackFruit.num;
        if (depot.InZonePlacement)
        {
            var permis = ReglesDeDepot.Permis(num, depot.EtageChoisi);
            Visee.AffichageZoneSousDoigt(carte.Stack, depot.EtageChoisi, depot.CursorPos, permis);
            if (permis) but = Visee.AuDessus;
        }
        else
        {
            Visee.EnleveSelecteur();
            taille = Math.Clamp(ScaleMax - (carte.Y - places[CardSelected].Y) / 250, reduiteSurLeTerrain, ScaleMax);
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
        var stack = Cartes[CardSelected].Stack!;
        if (annulee || !depot.InZonePlacement || !ReglesDeDepot.Permis(stack.StackFruit.num, depot.EtageChoisi))
        {
            Visee.EnleveSelecteur();
            if (!annulee && depot.InZonePlacement) SoundManager.CallSound(_IDSon.BoutonNegatif, 0.6f);
            return;
        }

        var jauge = PartieController.JaugeJ1;
        var manque = stack.Price - jauge.GetElixirQuantite;
        if (stack.isFull) Jouer();
        else if (manque < presqueAssez && !jauge.Frozen) Run(AttendreLeNectar(manque));
        else PasAssez();
    }

    private IEnumerator<Wait> AttendreLeNectar(float manque)
    {
        WaitingSoonReady = true;
        var parUnite = (PartieController.TimeSoonOver ? 2.75f : 4) * (PartieController.JaugeJ1.NectarBoost ? 0.8f : 1);
        yield return Wait.For(Math.Max(0.2f, manque) * parUnite + 0.5f);

        WaitingSoonReady = false;
        if (PartieController.Stop) DeselectionCarte();
        else if (Cartes[CardSelected].Stack!.isFull) Jouer();
        else PasAssez();
    }

    private void PasAssez()
    {
        Visee.EnleveSelecteur();
        AffichageInfos.AfficheMessage(Textes.PasAssezDeNectar, new SKColor(Palette.Alerte));
        SoundManager.CallSound(_IDSon.BoutonNegatif, 0.6f);
        LueurCoutCarte.Parent!.Secouer();
    }

    private void Jouer()
    {
        var place = CardSelected;
        var x = ReglesDeDepot.Place(Cartes[place].Stack!.StackFruit.num, depot.EtageChoisi, depot.CursorPos);
        DeselectionCarte();
        GestionnaireStacks.Jouer(place, depot.EtageChoisi, x);
    }

    /// <summary>The finger is measured on the plane of the fighters, not on that of the hand.</summary>
    private MapCollider SousLeDoigt()
    {
        if (Camera.Main is not { } camera || MapController.instance is null || !Visee.Contient(Input.Position)) return default;

        var point = camera.ScreenToWorld(Input.Position);
        var voie = point.Y >= ViseeDeDepot.Milieu ? ViseeDeDepot.VoieDuHaut : ViseeDeDepot.VoieDuHaut.Autre;
        return new(true, voie, point.X - MapController.GetPositionSpawn(true, voie).X);
    }
}
