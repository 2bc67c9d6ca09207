/*
 * Builds the panel of gains after a match and the pulsing invitation below it.
 * AfficherResultatFinal clears the old rows, lets AddReward build and time a new one per shown
 * kind, and returns the length of the whole show. Invite belongs after it, since showing the rows
 * hides the pill again. The child count of the rows element is the shared state: it sets a row's
 * place, its delay and the total time.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>What a match has brought, or cost: a row for each kind, and the invitation to go home.</summary>
public sealed class MatchRewards : Element
{
    /// <summary>Where the middle of the first row lies.</summary>
    public const float FirstRowY = -120;

    private const float lineSpacing = 128, iconX = -142, IntervalDelay = 0.25f;

    private static readonly ParticleStyle sparkStyle = new("effects/spark")
    {
        Burst = 14, Life = (0.5f, 1), Speed = (3, 8), Drag = 4, Scale = (0.4f, 1), Rotation = (0, 90), Sizes = [1, 0],
        Colors = [Palette.Straw], StaysBehind = false,
    };

    private readonly Element rows = new("gains") { X = Shutters.LeftMiddle };
    private readonly Label TextCliquezPourContinuer = new("", 32, "invitation");
    private readonly Image pill = new("frames/counter") { Fill = Fill.Sliced, Anchors = Align.Bottom, Size = new(460, 68) };

    public MatchRewards() : base("rewards")
    {
        Add(rows);
        pill.Add(TextCliquezPourContinuer);
        Add(pill);
    }

    /// <summary>Shows the rows one after the other, and says how many seconds that takes.</summary>
    public float AfficherResultatFinal(int cups, int flowers, int juice)
    {
        Active = true;
        pill.Active = false;
        // The old rows must go first, as AddReward counts the children to place a new one. The
        // array copy lets children leave while the loop runs.
        foreach (var oldRow in rows.Children.ToArray()) oldRow.DestroyNow();
        if (cups != 0) AddReward("ui/trophy", cups);
        if (flowers > 0) AddReward("ui/flower", flowers);
        if (juice != 0) AddReward("ui/nectar-drop", juice);
        // The last row waits 0.25 s per row and then counts for 0.4 s, so three rows take 1.15 s
        // and none still takes 0.4 s.
        return 0.4f + IntervalDelay * rows.Children.Count;
    }

    public void Invite()
    {
        pill.Active = true;
        TextCliquezPourContinuer.Text = Texts.TouchToContinue;
        pill.Y = RepositionnementCote.paddBas * 2 + 50;
        TextCliquezPourContinuer.Look.Alpha = 0.25f;
        TextCliquezPourContinuer.FadeAllTo(1, 0.75f).Loop(backAndForth: true);
    }

    private void AddReward(string icon, int gain)
    {
        var index = rows.Children.Count;
        var number = new Label("", 72, "gain")
        {
            X = 42,
            Style = TextStyle.Title with { Color = gain > 0 ? Palette.LightGold : Palette.OpponentLight },
        };
        var sparks = new Particles(sparkStyle) { PlaysWhenActivated = false, Active = gain > 0, X = iconX };
        // Scale zero hides the row until its turn. Rows lie at -120, -248 and -376, which leaves
        // 20 units between them.
        var row = new Image("frames/counter", "row")
        {
            Fill = Fill.Sliced,
            Size = new(356, 108),
            Y = FirstRowY - index * lineSpacing,
            Scale = default,
            Contents = { sparks, new Image(icon) { Size = new(130), KeepsShape = true, X = iconX }, number },
        };
        rows.Add(row);
        new Sequence(row)
            .Pause(IntervalDelay * (index + 1))
            .Call(static () => SoundManager.CallSound(_IDSon.TourEndGame, 0.5f))
            .Call(sparks.Play)
            .Add(row.ScaleTo(1, 0.25f, Ease.OutBackBy(2.5f)))
            .Together(number.Animate(static _ => 0, static (it, amount) => Write(it, amount), gain, 0.4f, Ease.OutQuad))
            .Start();
    }

    /// <summary>
    /// The counted values have fractions, and the format rounds them: 7.6 gives "+8", -3 gives "-3"
    /// and 0 gives "0".
    /// </summary>
    private static void Write(Label number, float gain) => number.Text = gain.ToString("+0;-0;0", CultureInfo.InvariantCulture);
}
