/*
 * Lays out the lower panel of a replay: one plate for each player, holding cards, gauge and
 * mushrooms, with the replay controls at the right. PanneauDeReplay calls Rangee twice and returns
 * the same record as a live match, but its null Main tells the caller to add neither lessons nor
 * emotes.
 */
using Pellomar.Game.Match.Flow;

namespace Pellomar.Game.Match.Hud;

// Below, in a replay: the hands of both players, each on its colour, and the controls.
public static partial class HudDeMatch
{
    private static PanneauBas PanneauDeReplay()
    {
        var podium = Zone("mains");
        var jauge = Rangee(podium, moi: true, y: 80);
        // The result is dropped: the record has room for one gauge, and this one already sits in
        // its plate.
        Rangee(podium, moi: false, y: 222);

        var commandes = CommandesDeReplay.Creer();
        commandes.Position = new(xDroite, 152);
        podium.Add(commandes);
        return new(Zone("bas"), podium, jauge, Main: null, Declencheurs: [commandes]);
    }

    private static JaugeElixir Rangee(Element podium, bool moi, float y)
    {
        var plaque = new Image(Plaque(moi), "rangee")
        {
            Fill = Fill.Sliced,
            Size = new(636, 138),
            Position = new(-56, y),
            IsOutOfReach = true,
        };
        var cartes = StackReplay.Creer(moi);
        cartes.X = -126;
        plaque.Add(cartes);

        var jauge = JaugeElixir.Creer(PartieController.Jauge(moi), largeur: 190, hauteur: 28);
        jauge.Owner.Position = new(208, -43);
        plaque.Add(jauge.Owner);

        // A player's first mushroom stands at 146 and the next at 246.
        var x = 146;
        foreach (var slot in GestionSpells.Slots.Where(slot => slot.Moi == moi))
        {
            var champi = BoutonChampi.Creer(slot, 104);
            champi.Scale = new(0.7f);
            champi.Position = new(x, 22);
            plaque.Add(champi);
            x += 100;
        }

        podium.Add(plaque);
        return jauge;
    }
}
