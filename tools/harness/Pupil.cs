using Pellomar.Game.Flow;
using Pellomar.Game.Hud;

namespace Pellomar.Harness;

/// <summary>A beginner with a pointer who does what a lesson shows, and little else.</summary>
public sealed class Pupil : Component
{
    /// <summary>Seconds for which they look at whatever is new.</summary>
    public float Reading { get; init; } = 1.8f;

    /// <summary>Also plays whatever they can, anywhere, without being asked.</summary>
    public bool Restless { get; init; }

    private static PlayerHand? Hand => PartieView.Instance?.Hand;

    /// <summary>The second lesson has nothing more to say, and there is nectar to spare.</summary>
    private static bool IsFreeToPlay => PartieController.IsSecondLesson && PartieController.etatencart && PartieController._quantityElixir > 5;

    protected override void OnStart() => Run(Learn());

    private static IEnumerator<Wait> Drag(Vector2 from, Vector2 to)
    {
        Input.Move(from);
        Input.Press(from);
        for (var share = 0f; share < 1; share += 0.05f)
        {
            Input.Move(Vector2.Lerp(from, to, share));
            yield return Wait.Frame;
        }

        Input.Move(to);
        yield return Wait.For(0.1f);
        Input.Release(to);
    }

    private IEnumerator<Wait> Learn()
    {
        while (true)
        {
            yield return Wait.For(0.4f);
            if (Asked() is not null) yield return Wait.For(Reading);
            if ((Asked() ?? Unasked()) is var (from, to)) yield return Run(Drag(from, to));
        }
    }

    private (Vector2 From, Vector2 To)? Asked()
    {
        if (Hand is not { } hand) return null;
        if (Stage.Find("next") is { } button) return (button.WorldPosition, button.WorldPosition);
        if (SlotSpell.handing)
        {
            var finger = Stage.Find("finger")!.Find("finger")!.WorldPosition;
            return (finger, finger);
        }

        if (TutoMain.id == 0 || !hand.CanPlay) return null;

        return Play(TutoMain.id - 1, TutoMain.isHelicoTuto ? Floor.up : Floor.bottom, TutoMain.GetPosMain);
    }

    private (Vector2 From, Vector2 To)? Unasked() => (Restless || IsFreeToPlay) && Hand is not null && !PartieController.Stop
        ? Play(GameRandom.Between(0, 4), GameRandom.Value < 0.2f ? Floor.up : Floor.bottom, GameRandom.Between(1f, 13))
        : null;

    private static (Vector2, Vector2) Play(int slot, Floor floor, float x) =>
        (Hand!.Cards[slot].WorldPosition, Camera.Main!.WorldToScreen(FieldGeometry.PointAt(floor, x) + new Vector2(0, 0.5f)));
}
