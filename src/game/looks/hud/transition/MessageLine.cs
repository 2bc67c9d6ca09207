/*
 * Shows the messages before and after a match with one picture and one label, which are dressed
 * anew for each message. Announce and AffichageResultat both go through SetUp, which stops running
 * animations and resets the picture, and then set position and motion themselves. DoHideMessage
 * later lifts the result to the top. Rays and confetti are outside SetUp's reach:
 * AffichageResultat starts them for a victory, and Hide clears them both.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The one line over the shutters: the search, the opponent found, and on a ribbon the result.</summary>
public sealed class MessageLine : Element
{
    private static readonly TextStyle
        searchStyle = TextStyle.Title with { Color = Palette.OwnLight },
        victoryStyle = TextStyle.Title with { Color = Palette.White, BottomColor = Palette.OwnLight, Shadow = TextStyle.Ink },
        defeatStyle = TextStyle.Title with { Color = Palette.OpponentPale, BottomColor = Palette.OpponentBright, Shadow = TextStyle.Ink };

    /// <summary>
    /// QueenIsland derives its own rain from this style and replaces only burst, rate, area and
    /// scale. A change to the life, gravity or colours therefore shows there too.
    /// </summary>
    public static readonly ParticleStyle Confetti = new("effects/confetti")
    {
        Burst = 90,
        Rate = 20,
        Duration = 4,
        Life = (2, 4),
        Speed = (2, 7),
        Direction = (50, 130),
        Gravity = new(0, -5),
        Drag = 0.7f,
        Area = new(6, 0.5f),
        Scale = (0.7f, 1.5f),
        Rotation = (0, 360),
        Spin = (-400, 400),
        Colors = [Palette.Yellow, Palette.Nectar, Palette.Sky, Palette.AppleGreen, Palette.White],
        Confetti = true,
        StaysBehind = false,
    };

    private readonly Image background = new("", "message") { Fill = Fill.Sliced };
    private readonly Label Partenaire = new("", 40, "text") { Wraps = false, MinFontSize = 20 };
    private readonly Image rays = new("effects/rays", "rays") { Size = new(900), Tint = Palette.Straw };
    private readonly Particles confetti = new(Confetti) { PlaysWhenActivated = false };

    public MessageLine() : base("row")
    {
        rays.Add(new TurnEverytime(9));
        background.Add(Partenaire);
        Add(rays);
        Add(confetti);
        Add(background);
    }

    /// <summary>
    /// Worked out on each use, because it follows the height. The origin is in the middle: a height
    /// of 1280 without top margin gives 560.
    /// </summary>
    private float TopY => Height / 2 - RepositionnementCote.TopMargin - 80;

    public void Hide()
    {
        background.KillTweens();
        background.Active = false;
        rays.Alpha = 0;
        confetti.Active = false;
    }

    /// <summary>
    /// Only fades, and leaves the picture active. SetUp brings the opacity back for the next
    /// message.
    /// </summary>
    public void Erase() => background.FadeAllTo(0, 0.15f);

    public void AfficheRecherchePartenaire()
    {
        Announce(Texts.LookingForOpponent, searchStyle);
        // This pulse has no end of its own; it runs until something calls KillTweens on the
        // picture.
        background.ScaleTo(1.04f, 0.5f, Ease.InOutSine).Loop(backAndForth: true);
    }

    public void AffichePartenaireTrouve()
    {
        Announce(Texts.OpponentFound, TextStyle.Title);
        background.Jolt(1.1f);
    }

    /// <param name="result">1 won, 0 draw, -1 lost.</param>
    public void AffichageResultat(int result)
    {
        var (ribbon, text, style) = result switch
        {
            > 0 => ("victory", Texts.Victory, victoryStyle),
            < 0 => ("defeat", Texts.Defeat, defeatStyle),
            _ => ("draw", Texts.Draw, TextStyle.Title),
        };
        SetUp($"duel/ribbon-{ribbon}", new(600, 150), text, style, size: 64, margin: 190);
        Partenaire.Y = 14;
        // Between the floors, where it hides neither queen.
        background.Y = this.FromBattlefield(new(0, FieldGeometry.Middle - 0.6f)).Y;
        rays.Y = background.Y;
        confetti.Y = background.Y;
        // Overrides the opacity and scale that SetUp has just set. The ribbon fades in from 0.1 to
        // 0.35 s while it shrinks to 1.22, rests, and settles at 1 between 2 and 2.4 s, so the two
        // scalings never overlap.
        background.Look.Alpha = 0;
        background.Scale = new(1.55f);
        background.FadeAllTo(1, 0.25f).After(0.1f);
        background.ScaleTo(1.22f, 0.2f).After(0.1f);
        background.ScaleTo(1, 0.4f, Ease.OutBackBy(0.85f)).After(2);
        if (result <= 0) return;

        rays.FadeTo(0.55f, 0.4f);
        confetti.Active = true;
        confetti.Play();
    }

    /// <summary>
    /// Changes the words only and keeps ribbon and style, so it must follow AffichageResultat,
    /// which would overwrite the text.
    /// </summary>
    public void ChangeToForfait() => Partenaire.Text = Texts.ForfeitTitle;

    /// <summary>The result makes room for the shutters.</summary>
    public void DoHideMessage()
    {
        // Also drops the delayed settling at 2 s, which would otherwise compete with the scaling
        // below.
        background.KillTweens();
        background.ScaleTo(0.9f, 0.285f, Ease.OutBack).After(0.275f);
        background.MoveYTo(TopY, 0.38f, Ease.InOutQuad).After(0.205f);
        rays.FadeTo(0, 0.3f);
    }

    private void Announce(string text, TextStyle style)
    {
        SetUp("frames/counter", new(640, 84), text, style, size: 38, margin: 60);
        Partenaire.Y = 0;
        background.Y = TopY;
    }

    private void SetUp(string drawing, Vector2 pictureSize, string text, TextStyle style, float size, float margin)
    {
        background.KillTweens();
        background.Active = true;
        background.Source = drawing;
        background.Size = pictureSize;
        background.Scale = Vector2.One;
        background.Look.Alpha = 1;
        Partenaire.Text = text;
        Partenaire.Style = style;
        Partenaire.FontSize = size;
        // The margin keeps the text off the ends of the picture: the ribbon leaves 600 - 190 = 410
        // units, the plain frame 640 - 60 = 580.
        Partenaire.Size = new(pictureSize.X - margin, size * 1.4f);
    }
}
