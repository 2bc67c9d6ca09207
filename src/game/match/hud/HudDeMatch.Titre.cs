using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Hud;

// Above: both players, the clock, what the opponent has, fallen towers.
public static partial class HudDeMatch
{
    private static Image PanneauHaut(Element moi, Element adversaire, Visual alerte)
    {
        var temps = new Label("", 46, "temps");
        return new("ui/panneau-haut")
        {
            Fill = Fill.Sliced,
            Anchors = Anchors.AlongTop,
            Pivot = Align.Top,
            SizeDelta = new(24, Haut + 12),
            Position = new(0, 12),
            Contents =
            {
                new Element("titre")
                {
                    moi,
                    adversaire,
                    new Image("ui/cadran")
                    {
                        Fill = Fill.Sliced,
                        Anchors = Align.Top,
                        Position = new(0, -66),
                        Size = new(158, 84),
                        Contents = { temps, new Chrono { Texte = temps, Alerte = alerte } },
                    },
                }.FillParent(top: RepositionnementCote.MargeHaut),
            },
        };
    }

    private static Element Joueur(bool moi)
    {
        var (cote, sens) = moi ? (Align.TopLeft, 1) : (Align.TopRight, -1);
        var joueur = moi ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire;
        var nom = new Label(joueur.nom_joueur, 30, "nom")
        {
            // Whatever players wrote is shown as it is.
            IsPlain = true, Wraps = false, MinFontSize = 16, Size = new(230, 38), Anchors = cote, Pivot = cote, Alignment = moi
                ? Align.Left
                : Align.Right,
        };
        var etoiles = new Image[3];
        var bloc = new Element(moi ? "moi" : "adversaire") { nom };
        for (var i = 0; i < etoiles.Length; i++)
            bloc.Add(etoiles[i] = new("ui/etoile-vide", $"etoile {i + 1}")
            {
                Anchors = cote,
                Size = new(40, 39),
                Position = new(sens * (22 + i * 42), -58),
            });

        bloc.Add(new EtoilesGagnees { Moi = moi, Etoiles = etoiles });
        bloc.Anchors = cote;
        bloc.Pivot = cote;
        bloc.Size = new(230, 90);
        bloc.Position = new(sens * 34, -20);
        return bloc;
    }

    private static Element Adversaire(PanneauEspion espion)
    {
        // Each in an element of its own, which fades in while its contents may already jump.
        var nectar = new Label("", 30, "nectar") { Position = new(0, -5) };
        var goutte = new Image("ui/nectar-goutte") { Size = new(52, 59), TakesInput = false, Contents = { nectar } };
        var onglets = new Element("onglets")
        {
            Anchors = Align.TopRight,
            Contents =
            {
                new Element("info") { X = -34, Contents = { goutte } },
                new OngletsAdverses { Nectar = nectar, Goutte = goutte, Y = -Haut - 38, Cache = 100, Espion = espion },
            },
        };
        var x = -96;
        foreach (var slot in GestionSpells.Slots)
        {
            if (slot.Moi) continue;

            onglets.Add(new Element("info") { X = x, Contents = { BoutonChampi.Creer(slot, 58, jouable: false) } });
            x -= 66;
        }

        return onglets;
    }

    private static ResultatUI Banniere(bool moi)
    {
        var camp = moi ? "bleue" : "rouge";
        var auteur = new Label("", 26, "auteur") { Position = new(42, 50), Style = mauve };
        var tour = new Label("", 40, "tour") { Wraps = false, MinFontSize = 20, Size = new(390, 50), Position = new(42, 12) };
        var pots = new Image[3];
        var panneau = new Image($"duel/banniere-{camp}", "banniere")
        {
            Fill = Fill.Sliced,
            Size = new(540, 164),
            Anchors = Align.Top,
            Position = new(20, -Haut - 166),
            TakesInput = false,
            Contents =
            {
                auteur,
                tour,
                new Image($"duel/reine-{camp}-joie") { Size = new(170), Position = new(-252, 4), TakesInput = false },
            },
        };
        for (var i = 0; i < pots.Length; i++)
        {
            pots[i] = new("ui/etoile") { Size = new(46, 45), TakesInput = false };
            panneau.Add(new Image("ui/etoile-vide")
            {
                Size = new(46, 45),
                Position = new(42 + (i - 1) * 54, -42),
                TakesInput = false,
                Contents = { pots[i] },
            });
        }

        return panneau.With(new ResultatUI { J1 = moi, NomAuteur = auteur, NomTour = tour, Pots = pots });
    }
}
