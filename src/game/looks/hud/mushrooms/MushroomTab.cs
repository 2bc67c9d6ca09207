/*
 * Polls the state of one of the opponent's spells. Change sets what a new state brings once:
 * colours, text and sound. GestionChampis then adds the beat of a mushroom at work, or the growth
 * and the seconds of one that waits. When the match stops, the tab freezes in the state it has
 * taken.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using static Pellomar.Game.Flow.Abs_Pouvoir;

namespace Pellomar.Game.Hud;

/// <summary>A mushroom of the opponent: ready, at work, or growing again, with the seconds left. Heard even while hidden.</summary>
public sealed class MushroomTab(Abs_Pouvoir spell) : Component
{
    private const float size = 50;

    private readonly Image glow = new("effects/glow", "glow") { Size = new(size * 2.2f), Tint = Palette.Lemon, Y = 7 };
    private readonly Image growth = new("ui/button-mushroom", "growth") { Size = new(size), FillFrom = FillFrom.Bottom };
    private readonly Image icon = new(HelperImagesChampis.GetSpriteCarteChampi(spell.getPouvoirNumCarte), "mushroom")
    {
        Size = new(size * 0.72f),
        KeepsShape = true,
        Y = 2,
    };
    private readonly Label label = MatchHud.CreateLine("", 18, width: 62);
    private State oldState;
    /// <summary>
    /// The second on the label, or -1 when none has been written for this state.
    /// </summary>
    private int seconds = -1;

    public static Element Create(SlotSpell slot)
    {
        var tab = new MushroomTab(slot.monSpell!);
        tab.label.Y = -21;
        var background = new Image("ui/button-mushroom-waiting") { Size = new(size), Y = 7, Contents = { tab.growth, tab.icon } };
        return new("info") { tab.glow, background, tab.label, tab };
    }

    protected override void OnUpdate()
    {
        // After the match it stays as it was.
        if (oldState == State.None || !PartieController.Stop) GestionChampis();
    }

    private void GestionChampis()
    {
        // Must precede the rest, which goes by oldState.
        if (oldState != spell._Now) Change(spell._Now);

        // Outside of use the beat is 0, which also brings icon and label back to scale 1.
        var beat = oldState == State.Using ? MathF.Abs(MathF.Sin(Time.Now * 7)) : 0;
        icon.Scale = new(1 + 0.075f * beat);
        label.Scale = new(1 + 0.105f * beat);
        if (oldState != State.Waiting) return;

        // Fills from the bottom as the wait runs out: with 6 of 24 seconds left it stands at 0.75.
        growth.FillAmount = 1 - spell.Remaining / spell.ReloadTime;
        // The fraction is cut off: 6.2 seconds show 6, where MushroomButton shows 7, and the last
        // second reads 0.
        if (seconds == (int)spell.Remaining) return;

        seconds = (int)spell.Remaining;
        label.Text = seconds.ToString(CultureInfo.InvariantCulture);
    }

    private void Change(State state)
    {
        oldState = state;
        // Makes the next waiting update write its number. Otherwise, if the second equalled the
        // last one shown, the ready text set below would stay.
        seconds = -1;
        // Full when ready or at work; for a waiting mushroom the same update sets the true share
        // right after.
        growth.FillAmount = 1;
        icon.Look.Grey = state == State.Waiting ? 1 : 0;
        glow.Active = state == State.Using;
        label.Text = state == State.Using ? Texts.SpellActive : Texts.SpellReady;
        label.Style = state == State.Using ? MushroomButton.ActiveStyle : TextStyle.Title;
        if (state == State.Using) SoundManager.CallSound(_IDSon.UtilisationChampisAdversaire, 0.425f);
    }
}
