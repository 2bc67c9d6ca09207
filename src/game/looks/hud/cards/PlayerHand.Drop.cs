using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Hud;

// A card on its way to the field.
public sealed partial class PlayerHand
{
    private const float scaleOnField = 1 / 2.25f;

    /// <summary>How far the nectar may be from the price for a card to wait for it.</summary>
    private const float almostEnough = 0.35f;

    private MapCollider drop;

    /// <summary>Where the finger is on the lanes.</summary>
    /// <param name="EtageChoisi">The floor as a play names it: from the other side.</param>
    private readonly record struct MapCollider(bool InZonePlacement, Floor EtageChoisi, float CursorPos)
    {
        /// <summary>The floor on which the fighters come.</summary>
        public Floor Floor => EtageChoisi.Other;
    }

    private void AffichageCarteSurPosition()
    {
        var card = Cards[CardSelected];
        card.KillTweens();
        drop = UnderPointer();
        var (goal, size) = (Input.Position, scaleOnField);
        if (drop.InZonePlacement)
        {
            var allowed = GestionnaireStacks.CheckCanLance(CardSelected, drop.Floor) is PlayRefusal.None or PlayRefusal.NotEnoughNectar;
            Aim.AffichageZoneSousDoigt(card.monStack!, drop.Floor, GestionnaireStacks.GetPosCursor ?? GetArrivalPlace(), allowed);
            if (allowed) goal = Aim.HoverPoint;
        }
        else
        {
            Aim.EnleveSelecteur();
            var fullSize = rest.Size * ScaleMax;
            size = Math.Clamp(fullSize - (card.Y - GetRestPosition(CardSelected).Y) / 250, scaleOnField, fullSize);
        }

        var (followFactor, before) = (FollowFactor, card.X);
        card.WorldPosition = Vector2.Lerp(card.WorldPosition, goal, followFactor);
        card.Scale = Vector2.Lerp(card.Scale, new(size), followFactor);
        card.Rotation += (Math.Clamp((before - card.X) * 0.9f, -16, 16) - card.Rotation) * followFactor;
        SelecteurCarte.Active = false;
    }

    private void PoseCarte(bool isCanceled)
    {
        isHeld = false;
        if (isCanceled)
        {
            // Otherwise the click with which the player comes back to the window would play it.
            DeselectionCarte();
            return;
        }

        // A quick flick may end in the frame in which it reaches the field.
        drop = UnderPointer();
        if (!drop.InZonePlacement)
        {
            Aim.EnleveSelecteur();
            return;
        }

        var gauge = PartieController.GaugeJ1;
        var missing = Cards[CardSelected].monStack!.Price - gauge.GetElixirQuantite;
        var refusal = GestionnaireStacks.CheckCanLance(CardSelected, drop.Floor);
        if (refusal == PlayRefusal.NotEnoughNectar && missing < almostEnough && !gauge.Frozen) nectarWait = Run(WaitForNectar(missing));
        else Play();
    }

    private IEnumerator<Wait> WaitForNectar(float missing)
    {
        WaitingSoonReady = true;
        var card = Cards[CardSelected];
        Aim.AffichageZoneSousDoigt(card.monStack!, drop.Floor, GestionnaireStacks.GetPosCursor ?? GetArrivalPlace(), allowed: true);
        card.MoveWorldTo(Aim.HoverPoint, 0.125f);
        card.ScaleTo(scaleOnField, 0.05f);

        // The nectar may not come at all: the gauge freezes, or a lesson empties it.
        var secondsPerUnit = (PartieController.TimeSoonOver ? 2.75f : 4) * (PartieController.GaugeJ1.NectarBoost ? 0.8f : 1);
        var latest = Time.Now + Math.Max(0.2f, missing) * secondsPerUnit + 0.5f;
        yield return Wait.Until(() => card.monStack!.isFull || Time.Now >= latest);

        // The referee may count a little behind this gauge, and would refuse the card.
        yield return Wait.For(0.1f);

        WaitingSoonReady = false;
        Play();
    }

    private void Play()
    {
        var refusal = GestionnaireStacks.Play(CardSelected, drop.Floor, GetArrivalPlace());
        if (refusal == PlayRefusal.None) DeselectionCarte();
        else ExplainRefusal(refusal);
    }

    private void ExplainRefusal(PlayRefusal refusal)
    {
        Aim.EnleveSelecteur();
        var why = refusal switch
        {
            PlayRefusal.NotOnOpponentFloor => Texts.DropOnYourFloor,
            PlayRefusal.OnlyOnOpponentFloor => Texts.DropOnOpponentFloor,
            PlayRefusal.WrongCard => Texts.PlayTheShownCard,
            PlayRefusal.NotEnoughNectar => Texts.NotEnoughNectar,
            _ => null,
        };
        if (why is null) return;

        // Advice has a light colour: it stands over the red of the other floor.
        var color = new SKColor(refusal == PlayRefusal.NotEnoughNectar ? Palette.Alert : Palette.LightGold);
        AffichageInfos.AfficheMessage(why, color, foot: ModelJoueur.is_tuto ? TopGround : null);
        SoundManager.CallSound(_IDSon.BoutonNegatif, 0.6f);
        if (refusal == PlayRefusal.NotEnoughNectar) ShownGauge.Owner.Wobble();
        if (refusal == PlayRefusal.WrongCard) DeselectionCarte();
    }

    /// <summary>In a lesson the queen speaks between the floors: messages stand on the upper one.</summary>
    private static float? TopGround => Camera.Main?.WorldToScreen(FieldGeometry.PointAt(FieldGeometry.TopFloor, 0)).Y;

    private float GetArrivalPlace() => DropRules.GetArrivalPlace(Cards[CardSelected].monStack!.StackFruit.num, drop.Floor, drop.CursorPos);

    /// <summary>The finger is measured on the plane of the fighters, not on that of the hand.</summary>
    private MapCollider UnderPointer()
    {
        if (Camera.Main is not { } camera || MapController.instance is null || !Aim.Covers(Input.Position)) return default;

        var point = camera.ScreenToWorld(Input.Position);
        var floor = point.Y >= FieldGeometry.Middle ? FieldGeometry.TopFloor : FieldGeometry.TopFloor.Other;
        return new(InZonePlacement: true, EtageChoisi: floor.Other, point.X - FieldGeometry.PointAt(floor, 0).X);
    }
}
