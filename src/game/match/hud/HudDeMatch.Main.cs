/*
 * Builds the lower panel of a live match and wires its touches. PanneauDeJeu makes the nectar
 * gauge and both mushroom buttons, then Main lays out the hand and gives it the gauge and the
 * aiming surface. The parts come back in a PanneauBas, the record a replay fills too, but with a
 * null Main.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

// Below, clear of the field: the next card at the left, the hand over its nectar, the mushrooms at the right.
public static partial class HudDeMatch
{
    /// <summary>
    /// The card at place i stands at xPremiereCarte + i * espaceCartes: place 0 at -210, place 1 at
    /// -74, place 2 at 62.
    /// </summary>
    private const float xGauche = -329, xDroite = 324, xPremiereCarte = -210, espaceCartes = 136, yCartes = 194, yNectar = 52;

    /// <param name="ZoneBasse">What stands near the edge of the screen.</param>
    /// <param name="Podium">What stands near the field.</param>
    /// <param name="Declencheurs">The buttons at the right: both mushrooms, or the controls of a replay.</param>
    private sealed record PanneauBas(Element ZoneBasse, Element Podium, JaugeElixir Jauge, MainDuJoueur? Main, Element[] Declencheurs);

    private static Element Zone(string nom) => new(nom) { Anchors = Align.Bottom };

    /// <summary>
    /// Negative insets push the image past its parent, 12 units at each side and 200 below.
    /// </summary>
    private static Element FondBas() => new("fond")
    {
        Anchors = Anchors.AlongBottom,
        Pivot = Align.Bottom,
        SizeDelta = new(0, RepositionnementCote.HauteurMain),
        Contents = { new Image("ui/panneau-bas") { Fill = Fill.Sliced }.FillParent(left: -12, bottom: -200, right: -12) },
    };

    private static PanneauBas PanneauDeJeu(ViseeDeDepot visee)
    {
        var jauge = JaugeElixir.Creer(PartieController.JaugeJ1, largeur: 470, hauteur: 50);
        jauge.Owner.Position = new(24, yNectar);
        // Both slots must exist before the panel is built: the exclamation marks only quiet the
        // compiler, and a null would go straight into Creer.
        Element[] champis = [BoutonChampi.Creer(GestionSpells.Slot1!, 104), BoutonChampi.Creer(GestionSpells.Slot2!, 104)];
        champis[0].Position = new(xDroite, 226);
        champis[1].Position = new(xDroite, 92);

        var podium = Zone("main");
        foreach (var champi in champis) podium.Add(champi);
        var zoneBasse = Zone("bas");
        zoneBasse.Add(jauge.Owner);
        // The mushrooms are handed out twice: as children of the podium, and again as Declencheurs
        // for callers that need the buttons themselves.
        return new(zoneBasse, podium, jauge, Main(podium, visee, jauge), champis);
    }

    private static MainDuJoueur Main(Element podium, ViseeDeDepot visee, JaugeElixir jauge)
    {
        var main = new MainDuJoueur
        {
            Cartes = [.. Enumerable.Range(0, MesStacks.TailleMain).Select(i => new Stack($"carte {i + 1}")
            {
                Position = new(xPremiereCarte + i * espaceCartes, yCartes),
            })],
            Suivante = new("suivante") { Position = new(xGauche, yCartes - 20), Scale = new(0.64f), IsOutOfReach = true },
            SelecteurCarte = new("effets/halo", "halo") { Size = new(330, 410), TakesInput = false, Active = false },
            Visee = visee,
            JaugeAffichee = jauge,
        };
        var titre = Ligne(Textes.Suivant, 21, largeur: 84);
        titre.Position = new(xGauche, yCartes + 68);
        titre.Style = TextStyle.Title with { Color = Palette.Lavande };
        podium.Add(main.SelecteurCarte);
        podium.Add(titre);
        podium.Add(main.Suivante);
        for (var i = 0; i < main.Cartes.Length; i++)
        {
            // A for loop has a single i, shared by all closures made in it. Without this copy
            // every card would call Prendre with the final value, Cartes.Length, which is no valid
            // place.
            var place = i;
            podium.Add(new Image("ui/carte-vide", "emplacement")
            {
                Size = main.Cartes[i].Size * 0.94f,
                Position = main.Cartes[i].Position,
                Alpha = 0.5f,
            });
            main.Cartes[i].Add(new AuToucher(() => main.Prendre(place)));
        }

        foreach (var carte in main.Cartes) podium.Add(carte);
        // The same surface is stored in the hand as Visee, and a touch on it calls Reprendre as
        // the finger goes down.
        visee.Add(new AuToucher(main.Reprendre));
        return podium.With(main);
    }
}
