/*
 * Shows one slot's spell, which it polls in each update and never alters itself. Create nests the
 * images that the constructor has sized, and clicks go to slot.Touch. OnUpdate first passes a new
 * state to Change, for what happens once, and then sets what moves on steadily: the shade, the
 * growth, the seconds and the motion at work. The slot must already hold its spell when Create is
 * called.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using static Pellomar.Game.Flow.Abs_Pouvoir;

namespace Pellomar.Game.Hud;

/// <summary>
/// A mushroom of the match on the screen: ready under its glass, at work, or growing again, with the seconds that it needs.
/// </summary>
public sealed class MushroomButton : Component
{
    public static readonly TextStyle ActiveStyle = TextStyle.Title with { Color = Palette.Lemon };

    /// <summary>A replay shows its mushrooms in colour from this second on.</summary>
    private const float wakingInReplay = 33;

    private const int shardCount = 7, satelliteCount = 3;

    private readonly SlotSpell slot;
    private readonly Abs_Pouvoir spell;
    private readonly MushroomStyle style;
    private readonly Image background = new("ui/button-mushroom", "background");
    private readonly Image glow = new("effects/glow", "glow") { Alpha = 0 };
    private readonly Image drawing = new("", "mushroom") { KeepsShape = true };
    private readonly Image glass = new("ui/glass", "glass");
    private readonly Image padlock = new("ui/icon-padlock", "padlock") { KeepsShape = true };
    private readonly Element around = new("around") { Active = false };
    private readonly Label countdown = new("", 30, "time");
    private readonly Label nameLabel;
    private readonly ClockSpell monClock = new() { Active = false };

    /// <summary>Covers what has still to grow.</summary>
    private readonly Image FondWaiting = new("effects/clock-disc", "shadow")
    {
        Tint = Palette.Ink,
        Alpha = 0.45f,
        FillFrom = FillFrom.CounterClockwise,
    };

    /// <summary>
    /// The images are built in the look of this state, so a spell that is ready from the start
    /// plays no effect.
    /// </summary>
    private State LastEtat = State.Dispo;
    /// <summary>
    /// -1 stands for no countdown, which fits the empty label.
    /// </summary>
    private int seconds = -1;
    /// <summary>
    /// Whether the spell was starting at the last update; it lets the clock be called once for each
    /// start.
    /// </summary>
    private bool hasLeft;

    private MushroomButton(SlotSpell slot, float size)
    {
        this.slot = slot;
        // The mark only quiets the compiler: an empty slot would throw in the next line.
        spell = slot.monSpell!;
        style = MushroomStyle.Of(spell.getPouvoirNumCarte);
        // A long name takes two lines.
        nameLabel = new(SpellName, 20, "name") { Size = new(size * 0.96f, 40), MinFontSize = 12 };
        nameLabel.Y = -size * 0.47f;
        background.Size = new(size, size * 1.03f);
        glow.Size = new(size * 2);
        drawing.Source = HelperImagesChampis.GetSpriteCarteChampi(spell.getPouvoirNumCarte);
        drawing.Size = new(size * 0.68f);
        glass.Size = new(size * 0.78f);
        padlock.Size = new(size * 0.42f);
        FondWaiting.Size = new(size * 0.84f);
        countdown.FontSize = size * 0.3f;
        // Their order counts, as AnimateUse reaches them by index from 0 to satelliteCount - 1.
        for (var i = 0; i < satelliteCount; i++) around.Add(new Image(style.Around) { Size = new(size * 0.3f), KeepsShape = true });
    }

    private string SpellName => spell.monPouvoir.paramPouvoir.nom;

    public static Element Create(SlotSpell slot, float size)
    {
        var view = new MushroomButton(slot, size);
        // As children of the background, these share its pop and its jolt; the name and the
        // satellites lie outside it and do not.
        view.background.Add(new Element("above")
        {
            Y = size * 0.02f,
            Contents = { view.drawing, view.glass, view.FondWaiting, view.padlock, view.countdown },
        });
        var face = new Element("face") { view.glow, view.background, view.around, view.nameLabel, view.monClock };
        // The face lets the pointer through, so the outer square of the given size takes the
        // touch, whatever flies about on top.
        face.IgnoresPointer = true;
        return new("mushroom") { Size = new(size), TakesInput = true, Contents = { face, view, CanvasButtons.Click(slot.Touch, _IDSon.none) } };
    }

    /// <summary>"07s" below a minute, else "1:05".</summary>
    public static string Format(int seconds) =>
        seconds >= 60 ? MatchClock.Format(seconds) : string.Create(CultureInfo.InvariantCulture, $"{seconds:00}s");

    protected override void OnUpdate()
    {
        // Comes first, because the lines below choose by LastEtat.
        if (LastEtat != spell._Now) Change(spell._Now);
        if (spell.IsStarting && !hasLeft) monClock.CallClock(slot.Delay);
        hasLeft = spell.IsStarting;

        // Asleep means locked by the lesson, or in a replay before its second 33.
        var isAsleep = slot.CantUseForTutorage || (ParamsPartie.isReplay && MultiplayerEventsManager.TempEcoule < wakingInReplay);
        background.Look.Alpha = spell.IsRequested ? 0.5f : 1;
        // Only a ready mushroom turns grey here; the other states have a background of their own.
        background.Look.Grey = LastEtat == State.Dispo && isAsleep ? 1 : 0;
        padlock.Active = slot.CantUseForTutorage;
        // With 6 of 24 seconds left, the shadow covers a quarter.
        FondWaiting.FillAmount = LastEtat == State.Waiting ? spell.Remaining / spell.ReloadTime : 0;
        if (LastEtat == State.Using) AnimateUse();

        // Rounded up, so 6.2 seconds read "07s" and "00s" appears only once nothing remains.
        var remaining = LastEtat == State.Waiting ? (int)MathF.Ceiling(spell.Remaining) : -1;
        // Most updates fall within the same second and need no new text.
        if (remaining == seconds) return;

        seconds = remaining;
        countdown.Text = remaining < 0 ? "" : Format(remaining);
    }

    private void AnimateUse()
    {
        style.Pose(drawing, Time.Now);
        nameLabel.Scale = new(1 + 0.065f * MathF.Abs(MathF.Sin(Time.Now * 7)));
        for (var i = 0; i < satelliteCount; i++)
        {
            // Spaces the satellites evenly, 120 degrees apart for three, and takes them round in
            // about 2.4 seconds.
            var (sin, cos) = MathF.SinCos(Time.Now * 2.6f + i * MathF.Tau / satelliteCount);
            around.Children[i].Position = new Vector2(cos, sin) * background.Width * 0.42f;
        }
    }

    private void Change(State state)
    {
        LastEtat = state;
        var isActive = state == State.Using;
        // AnimateUse stops in the middle of a pose and does not run in other states, so the
        // drawing is put back to rest here, and the name's scale further down.
        drawing.Position = default;
        drawing.Scale = Vector2.One;
        drawing.Rotation = 0;
        drawing.Look.Grey = state == State.Waiting ? 1 : 0;
        glass.Active = state == State.Dispo;
        around.Active = isActive;
        nameLabel.Text = isActive ? Texts.SpellActive : SpellName;
        nameLabel.Style = isActive ? ActiveStyle : TextStyle.Title;
        nameLabel.Scale = Vector2.One;
        // A ready flash still running would fade the glow of a mushroom at work back to 0.
        glow.KillTweens();
        glow.Tint = isActive ? style.GlowColor : Palette.PaleGold;
        glow.Alpha = isActive ? 1 : 0;
        background.Source = state switch
        {
            State.Using => "ui/button-mushroom-active",
            State.Waiting => "ui/button-mushroom-waiting",
            _ => "ui/button-mushroom",
        };
        if (isActive) Shatter();
        // Has to follow the setting of the glow above, which would otherwise wipe out the start of
        // the flash.
        if (state == State.Dispo) PlayFXDispo();
    }

    private void PlayFXDispo()
    {
        background.PopIn(duration: 0.15f);
        // Ends at 0, the value that Change gives to a ready mushroom.
        new Sequence(glow).Add(glow.FadeTo(0.85f, 0.22f)).Add(glow.FadeTo(0, 0.1f)).Start();
        // Once the match has stopped, a mushroom still becomes ready to the eye, but without the
        // sound.
        if (!PartieController.Stop) SoundManager.CallSound(_IDSon.RedispoChampi, 0.4f);
    }

    /// <summary>The glass flies apart.</summary>
    private void Shatter()
    {
        background.Jolt(1.25f);
        for (var i = 0; i < shardCount; i++)
        {
            // Each shard gets a sector of its own. For random values from 0 to 1, shard 2 of 7
            // flies between 103 and 154 degrees, so no side stays bare.
            var angle = (i + VisualRandom.Value) * MathF.Tau / shardCount;
            var to = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * background.Width;
            var shard = new Image("effects/shard")
            {
                Size = new(background.Width * 0.26f),
                Position = to * 0.25f,
                Rotation = VisualRandom.Between(0, 360),
            };
            // Added beside the background and not into it, so the jolt does not stretch the
            // shards.
            background.Parent!.Add(shard);
            shard.MoveTo(to * 0.9f, 0.45f, Ease.OutCubic);
            shard.RotateTo(shard.Rotation + 200, 0.45f);
            // The fade lasts as long as the flight and the turn, so the shard is destroyed when
            // all three are done.
            shard.FadeTo(0, 0.45f, Ease.InQuad).Then(shard.Destroy);
        }
    }
}
