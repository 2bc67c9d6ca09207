/*
 * Builds the top of the screen from the match parameters. Joueur makes one plate, with emblem,
 * level, name and stars, and returns its EtoilesGagnees, so the caller can update the stars and
 * still reach the plate through Owner. Titre then sets both plates and the tabs beside the clock,
 * or beside a badge in a lesson. Names, levels and emblems are read once, here, so the parameters
 * must be filled before the build.
 */
using System.Globalization;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

// Above: both players, each on their colour, and the clock between them.
public static partial class HudDeMatch
{
    private const float yTitre = -48, largeurJoueur = 288;

    /// <summary>
    /// The alert picture belongs to the field, not to this bar; it is passed in only so that Chrono
    /// can hold it.
    /// </summary>
    private static Element Titre(SceneObject moi, SceneObject adversaire, SceneObject onglets, Visual alerte)
    {
        // The panel goes on above the screen, behind any notch.
        const float debord = 300;
        var temps = new Label("", 46, "temps");
        var cadran = new Image("ui/cadran")
        {
            Fill = Fill.Sliced,
            Anchors = Align.Top,
            Y = yTitre - 6,
            Size = new(156, 84),
            Contents = { temps, new Chrono { Texte = temps, Alerte = alerte } },
        };
        var panneau = new Image("ui/panneau-haut") { Fill = Fill.Sliced }.FillParent(left: -12, right: -12, top: -debord);
        return new("titre")
        {
            Anchors = Anchors.AlongTop,
            Pivot = Align.Top,
            SizeDelta = new(0, RepositionnementCote.HauteurTitre),
            Contents = { onglets, panneau, moi, adversaire, ModelJoueur.hide_timer_tuto ? Versus() : cadran },
        };
    }

    /// <summary>A lesson has no clock.</summary>
    private static Image Versus() =>
        new("duel/badge") { Anchors = Align.Top, Y = yTitre - 4, Size = new(104), Contents = { new Label("VS", 32) } };

    private static EtoilesGagnees Joueur(bool moi)
    {
        // Laid out from the edge of the screen towards the clock.
        var (cote, sens) = moi ? (Align.Left, 1) : (Align.Right, -1);
        var joueur = moi ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire;
        var plaque = new Image(Plaque(moi), moi ? "moi" : "adversaire")
        {
            Fill = Fill.Sliced,
            Anchors = moi ? Align.TopLeft : Align.TopRight,
            Pivot = cote,
            Size = new(largeurJoueur, 84),
            Position = new(sens * 10, yTitre),
        };

        // Outside a replay this player's emblem comes from the club model; the opponent's, and
        // both in a replay, come from the match parameters.
        var (fond, icone) = moi && !ParamsPartie.isReplay
            ? (ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone)
            : (joueur.logo_fond, joueur.logo_icone);
        // A fond of 0 means no emblem: the level badge is then 56 wide and stands alone at x 38.
        // Otherwise it shrinks to 36 and moves to the emblem's lower part, at 50, -22.
        var niveau = new Image(moi ? "icones/niveau-bleu" : "icones/niveau-rouge") { Size = new(fond == 0 ? 56 : 36) };
        niveau.Add(new Label(joueur.niveau.ToString(CultureInfo.InvariantCulture), niveau.Height * 0.48f, "niveau"));
        if (fond != 0) Poser(new Blason(fond, icone) { Scale = new(0.32f) }, x: 36, y: 5);
        Poser(niveau, x: fond == 0 ? 38 : 50, y: fond == 0 ? 0 : -22);

        Ecrire(Ligne(joueur.nom_joueur, 27, largeur: 202), y: 17);
        // Most clans have too long a name for one line beside the stars.
        var dessous = new Label(ParamsPartie.IsPartieDouble ? $"+ {Partenaire(moi).nom_joueur}" : joueur.nom_clan ?? "", 17, "dessous")
        {
            IsPlain = true,
            MinFontSize = 11,
            LineSpacing = 0.85f,
            Size = new(102, 32),
            Style = TextStyle.Title with { Color = Palette.OrClair },
        };
        Ecrire(dessous, y: -16);
        if (ParamsPartie.IsPartieDouble)
            Poser(SignesDeJauge.Creer(moi ? PartieController.JaugeAlly2 : PartieController.JaugeAdv2, 26, derniereMinute: false), x: 30,
                y: 30);

        // Star centres lie at 192, 225 and 258. The first star, 34 wide, begins at 175, just past
        // the line under the name, which runs from 72 to 174; widening either makes them overlap.
        var etoiles = new Image[3];
        for (var i = 0; i < etoiles.Length; i++)
            Poser(etoiles[i] = new("ui/etoile-vide", $"etoile {i + 1}") { Size = new(34, 33) }, x: 192 + i * 33, y: -17);
        return plaque.With(new EtoilesGagnees { Moi = moi, Etoiles = etoiles });

        // Takes x as a distance from the outer edge and mirrors it: 72 stays 72 for this player
        // and becomes -72 for the opponent, whose anchor is at the right.
        void Poser(Element element, float x, float y)
        {
            element.Anchors = cote;
            element.Position = new(sens * x, y);
            plaque.Add(element);
        }

        // The pivot is set to the outer edge too, so x is where the line begins and not its
        // middle. A name 202 wide thus ends at 274, inside the plate of 288.
        void Ecrire(Label ligne, float y)
        {
            ligne.Pivot = cote;
            ligne.Alignment = cote;
            Poser(ligne, x: 72, y);
        }
    }

    /// <summary>
    /// Needs a double match, with two entries on each side; the caller checks IsPartieDouble first.
    /// </summary>
    private static ParamsPartieJoueur Partenaire(bool moi) =>
        moi ? ParamsPartie.PartiesClient[ParamsPartie.NumPasCeJoueur] : ParamsPartie.PartiesAdversaire[1];
}
