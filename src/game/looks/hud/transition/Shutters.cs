using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>Two shutters that close over any scene, each with its player, and the badge between them, which counts down.</summary>
public sealed class Shutters : Element
{
    /// <summary>The middle of our side, once it has pushed the other away.</summary>
    public const float LeftMiddle = -113;

    // Their slanted edges meet in the middle of the screen.
    private const float closedX = 277, slideDistance = 780, infoX = 205, badgeSize = 0.68f, overscan = -2000;

    private readonly Image background = new("", "background") { Tint = Palette.Violet };
    private readonly Image fondNoir = new("", "night") { Tint = Palette.Ink };
    private readonly Image fondLeft = new("duel/shutter-blue", "left");
    private readonly Image fondRight = new("duel/shutter-red", "right");
    private readonly Image badge = new("duel/badge", "badge");
    private readonly Label word = new("", 110, "word") { Position = new(0, 4) };
    private readonly Image magnifier = new("duel/magnifier", "magnifier") { Size = new(170, 181) };

    public Shutters() : base("shutters")
    {
        badge.Add(word);
        Add(background.FillParent(overscan, overscan, overscan, overscan));
        Add(fondNoir.FillParent(overscan, overscan, overscan, overscan));
        foreach (var element in (Element[])[fondRight, fondLeft, magnifier, badge, J1, J2]) Add(element);
    }

    public PlayerInfo J1 { get; } = new(isMine: true);

    public PlayerInfo J2 { get; } = new(isMine: false);

    /// <summary>Tall screens show the players further apart.</summary>
    private float Spread => Math.Min(1.5f, Height / Canvas.Reference.Y);

    /// <summary>Opens both instantly, with nothing left on the screen.</summary>
    public void Open()
    {
        foreach (var item in AllBelow<SceneObject>()) item.KillTweens();
        background.Alpha = 0;
        fondNoir.Alpha = 0;
        fondLeft.X = -closedX - slideDistance;
        fondRight.X = closedX + slideDistance;
        J1.LayOut(new(-infoX - slideDistance, 185 * Spread));
        J2.LayOut(new(infoX + slideDistance, -200 * Spread));
        badge.Position = default;
        badge.Scale = default;
        badge.Look.Alpha = 1;
        word.Text = "VS";
        word.Scale = Vector2.One;
        magnifier.Active = false;
    }

    public void CloseLeft(float duration)
    {
        fondLeft.MoveXTo(-closedX, duration, Ease.OutCubic);
        J1.MoveXTo(-infoX, duration * 1.3f, Ease.OutBack);
        badge.ScaleTo(badgeSize, duration, Ease.OutBack).After(duration / 2);
        background.FadeTo(1, duration);
        fondNoir.Alpha = 0.3f;
        fondNoir.FadeTo(1, 10).After(0.65f);
    }

    public void Search()
    {
        magnifier.PopIn(duration: 0.15f);
        magnifier.Position = new(infoX - 30, -170 * Spread);
        magnifier.MoveTo(magnifier.Position + new Vector2(70, -50), 0.6f, Ease.InOutSine).Loop(backAndForth: true);
    }

    public void CloseRight(float duration)
    {
        fondRight.MoveXTo(closedX, duration, Ease.OutCubic);
        J2.MoveXTo(infoX, duration * 1.3f, Ease.OutBack);
        magnifier.KillTweens();
        magnifier.ShrinkAway(0.15f);
    }

    public void HideWord() => word.ScaleTo(0, 0.1f);

    /// <summary>The badge says a word of the countdown, as long as a step lasts.</summary>
    public void CountDown(string text, float duration)
    {
        word.KillTweens();
        word.Text = text;
        word.Scale = default;
        word.ScaleTo(1.25f, 0.1f, Ease.OutBack);
        word.ScaleTo(0, 0.1f).After(duration - 0.1f);
    }

    /// <summary>The field appears; the badge stays.</summary>
    public Motion SlideOpen(float duration)
    {
        fondNoir.KillTweens();
        fondNoir.Alpha = 0;
        background.Alpha = 0;
        J1.MoveXTo(-infoX - slideDistance, duration, Ease.InBack);
        J2.MoveXTo(infoX + slideDistance, duration, Ease.InBack);
        fondLeft.MoveXTo(-closedX - slideDistance, duration, Ease.InCubic);
        return fondRight.MoveXTo(closedX + slideDistance, duration, Ease.InCubic);
    }

    public Motion PutBadgeAway()
    {
        badge.FadeAllTo(0, 0.25f);
        return badge.ScaleTo(0, 0.25f, Ease.InBack);
    }

    public void FadeFondNoir() => fondNoir.FadeTo(0.65f, 0.75f);

    /// <summary>Closes both after the match; the players come a moment later.</summary>
    public void CloseAgain(float duration)
    {
        fondLeft.MoveXTo(-closedX, duration, Ease.OutCubic);
        fondRight.MoveXTo(closedX, duration, Ease.OutCubic);
        J1.X = -infoX;
        J2.X = infoX;
    }

    public void AffichageElementsVolets()
    {
        J1.FadeAllTo(1, 0.2f);
        J2.FadeAllTo(1, 0.2f);
        badge.Scale = new(1.35f);
        badge.Look.Alpha = 0;
        badge.ScaleTo(badgeSize * 0.7f, 0.35f, Ease.InQuad);
        badge.FadeAllTo(1, 0.35f);
    }

    public void HideTours()
    {
        J1.HideTours();
        J2.HideTours();
    }

    /// <summary>Our side pushes the other away, to make room for the queen's island and the rewards.</summary>
    public void DeplacerVolets()
    {
        const float duration = 0.3f;
        var step = Width / 5.2f;
        fondLeft.MoveBy(new(step, 0), duration, Ease.OutCubic);
        fondRight.MoveBy(new(step, 0), duration, Ease.OutCubic);
        badge.MoveBy(new(step, 0), duration, Ease.OutCubic);
        // Low screens have less room between the ribbon and the rewards.
        J1.RiseOnIsland(new(LeftMiddle, 212 * Spread - 69), Math.Min(1.3f, 1.08f * Spread), duration);
        J2.MoveBy(new(Width / 13, -64 * Spread), duration, Ease.OutCubic);
        J2.ScaleTo(0.7f, duration, Ease.OutCubic);
    }
}
