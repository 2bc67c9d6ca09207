/*
 * Builds the element tree of the match display in code and wires its components to the widgets
 * they drive. Creer assembles the regions made by the private helpers; where a component needs a
 * piece from outside its own region, such as the drop aim, the cost glow or the alert, Creer makes
 * that piece and passes it along. Heights come from Bas and Haut, so the two panels and the touch
 * area between them stay aligned. Touches reach the hand through AuToucher, and NomDuJoueur fills
 * in the names at start.
 */
using System.Numerics;
using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Game;

/// <summary>Builds what surrounds the battlefield: names, clock and stars above, the hand and its nectar below.</summary>
public static class HudDeMatch
{
    private const float espaceCartes = 152, xSuivante = -316;

    /// <summary>On tall screens the field stands higher, and the hand with it.</summary>
    private static float Plus => M3Camera.PlateauBas - M3Camera.PlateauBasYMin + RepositionnementCote.paddBas;

    private static float Haut => 104 + RepositionnementCote.MargeHaut;
    /// <summary>
    /// Each height takes its own share of Plus, so the gaps widen with the panel. With Plus at 100
    /// the panel's top is at 418, the gauge at 91 and the cards at 261.
    /// </summary>
    private static float Bas => 318 + Plus;
    private static float YNectar => 46 + Plus * 0.45f;
    private static float YCartes => 186 + Plus * 0.75f;

    private static readonly TextStyle mauve = TextStyle.Title with { Color = new(0xffe9dcff) };

    public static SceneObject Creer()
    {
        var visee = new ViseeDeDepot().FillParent(0, Bas, 0, Haut);
        // Must span the gauge's inside, because MainDuJoueur sets its FillAmount to the price over
        // JaugeNectar.Max: a card that costs 4 lights 0.4 of it.
        var lueurCout = new Image("ui/nectar-barre", "cout") { Fill = Fill.Sliced, Tint = new(0xfffff3a0), Alpha = 0.6f, TakesInput = false };
        var nectar = JaugeElixir.Creer(PartieController.JaugeJ1, 610, 48);
        nectar.Add(lueurCout.FillParent(7, 7, 7, 7));
        (nectar.Anchors, nectar.Position) = (Align.Bottom, new(34, YNectar));

        var message = new Label("", 64, "message") { Position = new(0, 150), Width = 700 };
        var ciel = new Element("ciel").FillParent();
        // Lies on the same area as the aim and takes no input, which leaves touches on the field
        // to the aim.
        var alerte = new Image("ui/alerte") { Fill = Fill.Sliced, TakesInput = false }.FillParent(0, Bas, 0, Haut);
        var (main, joueur) = Main(visee, lueurCout);
        var (moi, adversaire) = (Joueur(moi: true), Joueur(moi: false));
        // The two star lookups are not checked for null: they rely on Joueur giving each block an
        // EtoilesGagnees.
        var vue = new PartieView
        {
            Main = joueur,
            Ciel = ciel,
            EtoilesJ1 = moi.Get<EtoilesGagnees>()!,
            EtoilesJ2 = adversaire.Get<EtoilesGagnees>()!,
            ResultatJ1 = Banniere(moi: true),
            ResultatJ2 = Banniere(moi: false),
        };
        // The banners go in through Owner, because Banniere hands back the component and not its
        // panel.
        return RepositionnementCote.Encadrer("HUD", order: 100, new("cadre")
        {
            visee,
            alerte,
            Adversaire(),
            PanneauHaut(moi, adversaire, alerte),
            PanneauBas(),
            Champis(),
            nectar,
            main,
            vue.ResultatJ1.Owner,
            vue.ResultatJ2.Owner,
            ciel,
            message,
            new Element("emotes") { new GestionEmotes(new(-334, Bas + 36)) }.FillParent(),
            new MessageCentral { Texte = message },
            vue,
        });
    }

    private static (Element, MainDuJoueur) Main(ViseeDeDepot visee, Image lueurCout)
    {
        // Hidden until a raised card rests in the hand; MainDuJoueur then places it behind that
        // card.
        var halo = new Image("effets/halo", "halo") { Anchors = Align.Bottom, Size = new(230, 280), Tint = new(0xffffe58a), TakesInput = false, Active = false };
        var cartes = new Carte[MesStacks.TailleMain];
        // A new card starts from this one's position and scale before it slides to its place, so
        // changing them here also changes where cards come from.
        var suivante = new Carte("suivante") { Anchors = Align.Bottom, Position = new(xSuivante, YCartes - 8), Scale = new(0.66f), IsOutOfReach = true };
        suivante.Goutte.Scale = new(1.1f);
        var main = new Element("main")
        {
            new Label("", 21, "titre suivante") { Anchors = Align.Bottom, Position = new(xSuivante, YCartes + 72), Style = mauve, Text = ModelTexte.GetTexte(901) },
            suivante,
            halo,
        }.FillParent();

        // The array is handed over empty and filled by the loop below, since each card's touch
        // action needs this component first. OnStart takes each card's Position as its resting
        // place, so the cards must be placed by then.
        var joueur = new MainDuJoueur { Cartes = cartes, Suivante = suivante, Halo = halo, Visee = visee, LueurCout = lueurCout };
        for (var i = 0; i < cartes.Length; i++)
        {
            // The places run -178, -26, 126 and so on, to the right of the waiting card at -316.
            cartes[i] = new Carte($"carte {i + 1}") { Anchors = Align.Bottom, Position = new(-178 + i * espaceCartes, YCartes) };
            cartes[i].Add(new AuToucher { Faire = Prendre(joueur, i) });
            main.Add(cartes[i]);
        }

        main.Add(joueur);
        // A touch on the field takes the raised card along again; with none raised, Reprendre
        // leaves nothing held.
        visee.Add(new AuToucher { Faire = joueur.Reprendre });
        return (main, joueur);
    }

    private static Element Champis()
    {
        var champis = new Element("champis") { Anchors = Align.Bottom, Position = new(0, Bas + 36) };
        // Buttons run leftwards: 330, 226, 122. The opponent's slots are skipped before x moves,
        // so they leave no gap.
        var x = 330;
        foreach (var slot in GestionSpells.Slots)
        {
            if (!slot.Moi) continue;

            var bouton = BoutonChampi.Creer(slot, 96, jouable: true);
            bouton.X = x;
            x -= 104;
            champis.Add(bouton);
        }

        return champis;
    }

    private static Element Adversaire()
    {
        var nectar = new Label("", 30, "nectar") { Position = new(0, -5) };
        var goutte = new Image("ui/nectar-goutte") { Size = new(52, 59), Position = new(-34, 0), TakesInput = false, Contents = { nectar } };
        // The tabs hang from the top by Haut, which keeps them below the upper panel on screens
        // with a margin: with Haut at 104, Y is -142.
        var onglets = new Element("onglets") { Anchors = Align.TopRight, Contents = { goutte, new OngletsAdverses { Nectar = nectar, Goutte = goutte, Y = -Haut - 38, Cache = 100 } } };
        var x = -96;
        foreach (var slot in GestionSpells.Slots)
        {
            if (slot.Moi) continue;

            var champi = BoutonChampi.Creer(slot, 58, jouable: false);
            champi.X = x;
            x -= 66;
            onglets.Add(champi);
        }

        return onglets;
    }

    /// <summary>
    /// Being a parameter, place is fixed for each card. A lambda written in the loop would share i,
    /// and after the loop each card would ask for a place one past the last.
    /// </summary>
    private static Action Prendre(MainDuJoueur main, int place) => () => main.Prendre(place);

    /// <summary>
    /// It is 12 taller than Bas and pushed 12 below the edge: with Bas at 318 it spans -12 to 318,
    /// so its top meets the foot of the aim.
    /// </summary>
    private static Image PanneauBas() => new("ui/panneau-bas")
    {
        Fill = Fill.Sliced, Anchors = Anchors.AlongBottom, Pivot = Align.Bottom, SizeDelta = new(24, Bas + 12), Position = new(0, -12),
    };

    /// <summary>
    /// The panel reaches 12 past the upper edge, while its contents keep MargeHaut free. Chrono
    /// gets the alert from outside, as that lies over the field.
    /// </summary>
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
                    new Image("ui/cadran") { Fill = Fill.Sliced, Anchors = Align.Top, Position = new(0, -66), Size = new(158, 84), Contents = { temps, new Chrono { Texte = temps, Alerte = alerte } } },
                }.FillParent(top: RepositionnementCote.MargeHaut),
            },
        };
    }

    private static Element Joueur(bool moi)
    {
        // One sign mirrors the whole block: the stars stand at 22, 64 and 106 from the left for
        // this player, and at -22, -64 and -106 from the right for the opponent.
        var (cote, sens) = moi ? (Align.TopLeft, 1) : (Align.TopRight, -1);
        var nom = new Label("", 30, "nom")
        {
            IsPlain = true, Wraps = false, MinFontSize = 16, Size = new(230, 38), Anchors = cote, Pivot = cote, Alignment = moi ? Align.Left : Align.Right,
        };
        // Three, because CheckAfterStar ends the match at a side's third star.
        var etoiles = new Image[3];
        var bloc = new Element(moi ? "moi" : "adversaire") { nom, new NomDuJoueur { Moi = moi, Nom = nom } };
        for (var i = 0; i < etoiles.Length; i++)
            bloc.Add(etoiles[i] = new("ui/etoile-vide", $"etoile {i + 1}") { Anchors = cote, Size = new(40, 39), Position = new(sens * (22 + i * 42), -58) });

        bloc.Add(new EtoilesGagnees { Moi = moi, Etoiles = etoiles });
        (bloc.Anchors, bloc.Pivot, bloc.Size, bloc.Position) = (cote, cote, new(230, 90), new(sens * 34, -20));
        return bloc;
    }

    /// <summary>
    /// Both banners hang from the top, the opponent's 180 below this player's; at a height of 172
    /// that leaves 8 between them. The three stars are centred at -54, 0 and 54.
    /// </summary>
    private static ResultatUI Banniere(bool moi)
    {
        var (auteur, tour) = (new Label("", 26, "auteur") { Position = new(0, 52), Style = mauve }, new Label("", 40, "tour") { Wraps = false, MinFontSize = 20, Size = new(520, 50), Position = new(0, 14) });
        var pots = new Image[3];
        var panneau = new Image("ui/panneau", "banniere")
        {
            Fill = Fill.Sliced, Size = new(580, 172), Anchors = Align.Top, Position = new(0, moi ? -220 : -400), TakesInput = false, Contents = { auteur, tour },
        };
        for (var i = 0; i < pots.Length; i++) panneau.Add(pots[i] = new("ui/etoile") { Size = new(44, 43), Position = new((i - 1) * 54, -42), TakesInput = false });
        return panneau.With(new ResultatUI { J1 = moi, NomAuteur = auteur, NomTour = tour, Pots = pots });
    }
}

/// <summary>Does something at the touch, before the finger is lifted.</summary>
public sealed class AuToucher : Component
{
    public required Action Faire { get; init; }

    /// <summary>
    /// Acting on release would be too late for the hand: MainDuJoueur follows the finger only while
    /// Input.IsDown, and would let the card go at its next update.
    /// </summary>
    protected override void OnPointerDown() => Faire();
}

/// <summary>Names are what players wrote: shown letter by letter, tags too.</summary>
public sealed class NomDuJoueur : Component
{
    public required bool Moi { get; init; }
    public required Label Nom { get; init; }

    protected override void OnStart()
    {
        // Read once, at start: if the parameters are not ready by then, the label stays empty.
        if (ParamsPartie.IsReady) Nom.Text = (Moi ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire).nom_joueur;
    }
}
