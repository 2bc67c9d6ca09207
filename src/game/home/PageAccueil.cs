/*
 * Builds the home scene in code, from back to front: landscape and clouds, petals, island, logo,
 * fighters, header and play button, then the MenuViewSprite that runs the page. One factor taken
 * from the canvas sets most heights and scales, so the layout follows the shape of the screen. The
 * deck in use decides both the fighters on show and the card pictures listed in Images. Name,
 * level and trophies are read once during the building; nothing here updates them afterwards.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The home scene: the queen's island, the player's fighters, and the way into a match.</summary>
public static class PageAccueil
{
    private static readonly string[] nuages = ["nuage-1", "nuage-2", "nuage-3", "nuage-4"];
    /// <summary>
    /// Must stay below nuages: static fields are initialised in the order of the text, and
    /// string.Join would throw on a null array. The result is
    /// accueil/fond#-nuage-1,nuage-2,nuage-3,nuage-4.
    /// </summary>
    private static readonly string paysage = $"accueil/fond#-{string.Join(',', nuages)}";
    /// <summary>
    /// Ile looks up the four reine- parts by these names and counts on finding them, so a name
    /// changed here must change there too.
    /// </summary>
    private static readonly string[] ile =
        ["roche", "cascade", "pelouse", "chateau", "reine-bras", "reine-corps", "reine-couronne", "reine-visage", "balcon", "vergers",
            "fleurs"];

    private static readonly ParticleStyle petales = new("effets/petale")
    {
        Rate = 1.6f, Life = (7, 10), Speed = (0.5f, 1.1f), Direction = (-35, 0), Area = new(9, 12), Scale = (0.3f, 0.6f),
        Rotation = (0, 360), Spin = (-70, 70), Sizes = [0, 1, 1, 1, 0],
    };

    /// <summary>What this player's page shows.</summary>
    public static IEnumerable<string> Images =>
    [
        paysage, .. nuages.Select(static nuage => $"accueil/fond#{nuage}"), "accueil/ile#*", "ui/champ", "ui/etoile", "ui/trophee",
        "ui/icone-reglages", "ui/bouton-or", "ui/bouton-rond",
        .. DeckJoueur.FromMoi().fruits.Select(fruit => HelperImagesFruits.GetSpriteCarteFruit(fruit.num) + "#*"),
    ];

    public static SceneObject Creer()
    {
        var page = new Canvas("accueil") { Match = 0 };
        var large = page.Elancement();
        // The landscape sinks below the bottom edge: by 90 when large is 0, by 130 when it is 1.
        var fond = new Image(paysage) { Anchors = Align.Bottom, Pivot = Align.Bottom, Position = new(0, -130 + 40 * (1 - large)) };
        // Y is negative, so subtracting it adds the sunken strip to the height to be covered. A
        // page 1920 high with Y at -130 needs 2050 / Height, and the scale never goes below 0.62.
        fond.Scale = new(Math.Max(0.62f, (page.Size.Y - fond.Y) / fond.Height));
        fond.Add(Nuages());
        page.Add(fond);
        page.Add(new Particles(petales));
        page.Add(Ile(0.48f + 0.28f * large, 52 + 58 * large));
        page.Add(new Image("ui/logo") { Anchors = Align.Top, Position = new(0, -176 - 60 * large), Scale = new(0.33f + 0.12f * large) });
        page.Add(Equipe(230 + 50 * large));
        page.Add(EnTete());
        page.Add(Jouer(104 + 50 * large));
        page.Add(new MenuViewSprite());
        return page;
    }

    private static Element Nuages()
    {
        var ciel = Dessin.Monter("accueil/fond", nuages);
        // Periods of 40, 49, 58 and 67 with starts of 0, 0.3, 0.6 and 0.9 keep the clouds out of
        // step. The index assumes that the children come in the order of nuages.
        for (var i = 0; i < nuages.Length; i++)
            ciel.Children[i].Add(new Bercement { Periode = 40 + 9 * i, Depart = 0.3f * i, Trajet = new(0.9f, 0) });
        return new Element("nuages") { ciel };
    }

    private static Element Ile(float taille, float y)
    {
        // The local variable hides the static field of the same name, hence the qualified
        // PageAccueil.ile.
        var ile = Dessin.Monter("accueil/ile", PageAccueil.ile);
        ile.Add(new Bercement { Periode = 6, Trajet = new(0, 0.14f), Angle = 0.6f });
        ile.Find("reine-bras")!.Add(new Bercement { Periode = 1.1f, Angle = 16 });
        // Body, crown and face get the same period and path so that they move as one; the arm
        // waves faster on its own, and the whole island rocks beneath them.
        foreach (var partie in (string[])["reine-corps", "reine-couronne", "reine-visage"])
            ile.Find(partie)!.Add(new Bercement { Periode = 2.2f, Trajet = new(0, 0.025f) });
        // Place and scale go on a wrapper, apart from the rocking of the drawing inside it.
        return new Element("ile") { Position = new(0, y), Scale = new(taille), Contents = { ile } };
    }

    /// <summary>The fighters of the deck in use, in front of the hills.</summary>
    private static Element Equipe(float y)
    {
        var equipe = new Element("equipe") { Anchors = Align.Bottom, Position = new(0, y) };
        var fruits = DeckJoueur.FromMoi().fruits;
        // Here cote runs from -1 to 1. Five fighters get x = -300, -150, 0, 150, 300 and y = -50,
        // 61.5, 0, 61.5, -50. A single fighter gets 0 directly, since the formula would divide
        // zero by zero.
        for (var i = 0; i < fruits.Count; i++)
        {
            // As for a photograph: those at the sides farther forward, every other one in a second row.
            var cote = fruits.Count == 1 ? 0 : i / (fruits.Count - 1f) * 2 - 1;
            var derriere = i % 2 == 1;
            equipe.Add(new Figurant(fruits[i].num, derriere ? 0.6f : 0.66f, versLaGauche: cote > 0)
            {
                Position = new(cote * 300, -50 * cote * cote + (derriere ? 74 : 0)),
            });
            // The fighter just added is the last child; index 0 puts it behind those already
            // there.
            if (derriere) equipe.Children[^1].SiblingIndex = 0;
        }

        return equipe;
    }

    private static Element EnTete() => new Element("en-tete")
    {
        Anchors = Anchors.AlongTop,
        Pivot = Align.Top,
        Height = 110,
        Contents =
        {
            Cartouche("ui/etoile", ModelJoueur.nom, 330, Align.Left, new(200, 0)),
            new Label($"{ModelJoueur.niveau}", 30) { Anchors = Align.Left, Position = new(49, -1), TakesInput = false },
            Cartouche("ui/trophee", ModelJoueur.coupe.ToString("N0", CultureInfo.CurrentCulture), 190, Align.Right, new(-225, 0)),
            Boutons.Rond("ui/icone-reglages", ViewManager.AfficheSettings, 88, _IDSon.OuverturePopUp).A(Align.Right, new(-66, 0)),
        },
    };

    private static Image Cartouche(string icone, string texte, float largeur, Vector2 bord, Vector2 place) => new("ui/champ")
    {
        Fill = Fill.Sliced,
        Size = new(largeur, 64),
        Anchors = bord,
        Position = place,
        Contents =
        {
            new Image(icone) { Size = new(78), KeepsShape = true, Anchors = Align.Left, Position = new(14, 2) },
            new Label(texte, 32) { IsPlain = true, MinFontSize = 14 }.FillParent(58, 6, 16, 6),
        },
    };

    private static Image Jouer(float y)
    {
        var bouton = Boutons.Creer(Textes.Jouer, ViewManager.AfficheJeuOffline, "ui/bouton-or", 420, 150).A(Align.Bottom, new(0, y));
        // Counts on Boutons.Creer having attached a Clickable; without one this line would throw.
        bouton.Get<Clickable>()!.vibre = true;
        return bouton;
    }

    /// <summary>
    /// Hands back the same element with its own type, so that it can be placed in the middle of an
    /// expression.
    /// </summary>
    private static T A<T>(this T element, Vector2 bord, Vector2 place) where T : Element
    {
        element.Anchors = bord;
        element.Position = place;
        return element;
    }
}
