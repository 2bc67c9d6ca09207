/*
 * Moves a hand and a ghost of the card from the lesson's static state, read anew in each update. A
 * card number above 0 leads to Carry, which works out the whole pose from the time within one
 * round. A mushroom being handed over leads to Tap, and otherwise the hand and the ghost stay
 * hidden. The list of mushrooms needs at least two elements, since Tap is given the first or the
 * second.
 */
using Pellomar.Game.Flow;

namespace Pellomar.Game.Hud;

/// <summary>The pointing hand of the lessons: it taps a mushroom, or takes a card and carries it to its place, over and over.</summary>
public sealed class LessonPointer(PlayerHand hand, IReadOnlyList<Element> mushrooms) : Component
{
    /// <summary>Seconds of one round: it presses the card, carries it, lets go, and stays away for a moment.</summary>
    private const float pressTime = 1.05f, carryTime = 0.65f, releaseTime = 0.3f, pauseTime = 0.9f;

    private readonly Image pointer = CreatePointer();
    private readonly Stack ghost = new("ghost") { Active = false };
    private int shown;
    private float time;

    private bool IsHidden => MyrtilleBordure.open || TutoMyrtilleParlante.Speech is not null || hand.MovingCard || !hand.CanPlay;

    /// <summary>A pointing hand, whose position is the tip of its finger.</summary>
    public static Image CreatePointer() => new("ui/finger", "finger") { Size = new(110, 132), Pivot = new(0.3f, 0.95f) };

    public static Element Create(PlayerHand hand, IReadOnlyList<Element> mushrooms)
    {
        // The view sits beside the hand and the ghost under one element, so Owner.ToLocal gives
        // positions that fit both.
        var view = new LessonPointer(hand, mushrooms);
        return new Element("finger") { IgnoresPointer = true, Contents = { view.ghost, view.pointer, view } }.FillParent();
    }

    protected override void OnUpdate()
    {
        // Zero means no card. TutoMain.id counts from 1, so Carry gets id - 1 as the place in the
        // hand.
        var card = IsHidden || SlotSpell.handing ? 0 : TutoMain.id;
        // A change of card sets the clock to zero, so that a new card starts with the press and
        // not in the middle of a round.
        time = card == shown ? time + Time.Delta : 0;
        shown = card;
        ghost.Active = false;
        pointer.Active = card > 0 || (SlotSpell.handing && !IsHidden);
        // A round lasts 1.05 + 0.65 + 0.3 + 0.9 = 2.9 seconds: at time 4 the remainder is 1.1,
        // just after the press.
        if (card > 0) Carry(card - 1, time % (pressTime + carryTime + releaseTime + pauseTime));
        else if (pointer.Active) Tap(mushrooms[GestionSpells.Slot1!.MainTuto ? 0 : 1]);
    }

    /// <summary>
    /// Swings between 1.05 and 0.9, about every 0.52 seconds, so the press has time for two taps.
    /// </summary>
    private static float TapScale(float t) => 1.05f - 0.15f * MathF.Abs(MathF.Sin(t * 6));

    private void Tap(Element mushroom)
    {
        pointer.Position = Owner.ToLocal(mushroom.WorldPosition) + new Vector2(-22, 0);
        pointer.Rotation = -80;
        pointer.Scale = new(TapScale(time));
        pointer.Alpha = 1;
    }

    private void Carry(int place, float t)
    {
        var floor = TutoMain.isHelicoTuto ? DropRules.OpponentFloor : DropRules.OwnFloor;
        var start = Owner.ToLocal(hand.Owner.ToWorld(hand.GetRestPosition(place)));
        var goal = ((Element)Owner).FromBattlefield(FieldGeometry.PointAt(floor, TutoMain.GetPosMain) + new Vector2(0, 0.5f));
        // Stays 0 during the press and 1 after the carrying, so the hand waits at the goal while
        // it fades.
        var progress = Ease.InOutQuad[Math.Clamp((t - pressTime) / carryTime, 0, 1)];
        pointer.Position = Vector2.Lerp(start, goal, progress);
        pointer.Rotation = 0;
        pointer.Scale = new(t < pressTime ? TapScale(t) : 0.9f);
        // Fades in over 0.1 seconds and out over releaseTime: at t = 1.85 it is 1 - 0.15 / 0.3 =
        // 0.5. From t = 2 it is 0, which makes the pause.
        pointer.Alpha = Math.Min(t / 0.1f, 1 - Math.Clamp((t - pressTime - carryTime) / releaseTime, 0, 1));
        // OnUpdate has already switched the ghost off, so it stays away until the card is lifted.
        if (t < pressTime) return;

        if (ghost.monStack != MesStacks.Hand[place]) ghost.Show(MesStacks.Hand[place]);
        ghost.Active = true;
        ghost.Position = pointer.Position + new Vector2(0, 34 * progress);
        ghost.Scale = new(1 - 0.45f * progress);
        ghost.Look.Alpha = 0.85f * pointer.Alpha;
    }
}
