/*
 * Fills the lower panel when a replay is shown, one plate for either side with its cards, gauge
 * and mushroom buttons. CreateRow builds and adds a plate and hands back its gauge, of which
 * CreateReplayPanel keeps only this player's for the BottomPanel. The null Hand in that panel is
 * what makes Create leave out lessons and emotes.
 */
using Pellomar.Game.Flow;

namespace Pellomar.Game.Hud;

// Below, in a replay: the hands of both players, each on its colour, and the controls.
public static partial class MatchHud
{
    private static BottomPanel CreateReplayPanel()
    {
        var podium = CreateZone("hands");
        var gauge = CreateRow(podium, mine: true, y: 80);
        CreateRow(podium, mine: false, y: 222);

        var controls = ReplayControls.Create();
        controls.Position = new(rightX, 152);
        podium.Add(controls);
        return new(CreateZone("bottom"), podium, gauge, Hand: null, SideButtons: [controls]);
    }

    private static JaugeElixir CreateRow(Element podium, bool mine, float y)
    {
        var plate = new Image(PlateOf(mine), "row")
        {
            Fill = Fill.Sliced,
            Size = new(636, 138),
            Position = new(-56, y),
            IgnoresPointer = true,
        };
        var cards = StackReplay.Create(mine);
        cards.X = -126;
        plate.Add(cards);

        var gauge = JaugeElixir.Create(PartieController.GetGauge(mine), width: 190, height: 28);
        gauge.Owner.Position = new(208, -43);
        plate.Add(gauge.Owner);

        // Buttons stand at 146, 246 and so on, in the order in which GestionSpells.Slots lists
        // this side's slots.
        var x = 146;
        foreach (var slot in GestionSpells.Slots.Where(slot => slot.IsMine == mine))
        {
            var mushroom = MushroomButton.Create(slot, 104);
            mushroom.Scale = new(0.7f);
            mushroom.Position = new(x, 22);
            plate.Add(mushroom);
            x += 100;
        }

        podium.Add(plate);
        return gauge;
    }
}
