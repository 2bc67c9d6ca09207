using Pellomar.Game.Looks;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Hud;

/// <summary>
/// Rises under the queen after a match, with two fighters of the deck that was played. They leap for joy, or comfort her.
/// </summary>
public sealed class QueenIsland : Element
{
    private const float gap = 124, foot = -54, size = 0.64f, depth = 360;

    /// <summary>How far the fighter on the right may reach behind its feet, in units of its drawing, before it is shown smaller.</summary>
    private const float maxReachBehind = 105;

    private static readonly ParticleStyle hearts = new("shots/heart")
    {
        Rate = 0.6f, Life = (1.8f, 2.6f), Speed = (0.7f, 1.4f), Direction = (70, 110), Drag = 0.8f, Area = new(1, 0.6f),
        Scale = (0.3f, 0.5f), Sizes = [0, 1, 1, 0], StaysBehind = false,
    };

    private static readonly ParticleStyle confetti = MessageLine.Confetti with
    {
        Burst = 60,
        Rate = 14,
        Area = new(1.5f),
        Scale = (0.55f, 1.15f),
    };

    private readonly Image rays = new("effects/rays", "rays") { Size = new(430), Y = 60, Tint = Palette.Straw };
    private readonly Particles confettiRain = new(confetti) { PlaysWhenActivated = false, Y = 60 };
    private readonly Element island = new("island");
    private readonly Element fighters = new("fighters");
    private bool isVictory;

    public QueenIsland() : base("queen-island")
    {
        island.Add(new Image("island/islet", "ground") { Size = new(337, 191), Y = -86 });
        island.Add(fighters);
        foreach (var item in (Visual[])[rays, confettiRain, island]) Add(item);
    }

    public void Hide()
    {
        Active = false;
        foreach (var fighter in fighters.Children.ToArray()) fighter.DestroyNow();
    }

    /// <param name="result">1 won, 0 draw, -1 lost.</param>
    /// <param name="deck">Where it is unknown she stands there alone.</param>
    public void Prepare(int result, DeckJoueur? deck)
    {
        isVictory = result > 0;
        var chosen = (deck?.fruits ?? [])
            .DistinctBy(static card => RessourcesLoader.GetDrawingNumber(card.num)).OrderBy(static _ => VisualRandom.Value);
        // Wings and capes have more room on the left; on the right the opponent's side begins.
        foreach (var (index, card) in chosen.Take(2).OrderByDescending(static card => GetReachBehind(card.num)).Index())
        {
            var side = index == 0 ? -1 : 1;
            var scaledSize = index == 0 ? size : size * Math.Min(1, maxReachBehind / GetReachBehind(card.num));
            fighters.Add(new CanvasFighter(card.num, scaledSize, facesLeft: index > 0, Mood(result)) { Position = new(side * gap, foot) });
            if (result < 0) fighters.Add(new Particles(hearts) { Position = new(side * gap, 70) });
        }
    }

    public void Emerge()
    {
        // The stars lie in its way, and fade first.
        const float delay = 0.1f, duration = 0.45f;
        Active = true;
        rays.Alpha = 0;
        island.Y = -depth;
        island.Look.Alpha = 0;
        island.FadeAllTo(1, 0.2f).After(delay);
        island.MoveYTo(0, duration, Ease.OutBack).After(delay);
        if (isVictory) new Sequence(this).Pause(delay + duration / 2).Call(Celebrate).Start();
    }

    private void Celebrate()
    {
        confettiRain.Play();
        // They don't turn: without a graphics card a large turned picture is slow to draw.
        rays.PopIn(duration: 0.5f);
        rays.FadeTo(0.7f, 0.4f).Then(() => rays.FadeTo(0.4f, 1.6f, Ease.InOutSine).Loop(backAndForth: true));
    }

    private static Func<Appearance, Clip> Mood(int result) => result switch
    {
        > 0 => MotionClips.Joy,
        < 0 => MotionClips.Tenderness,
        _ => CanvasFighter.Idle,
    };

    private static float GetReachBehind(int num)
    {
        var drawing = Pictures.Get(HelperImagesFruits.GetSpriteCarteFruit(num));
        return drawing.Pivot.X - drawing.Area.Left;
    }
}
