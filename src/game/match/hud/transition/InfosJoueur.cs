/*
 * Shows one player in two states, by swapping the group debut (crest, club, cups) for the group
 * tours. Ranger sets the state before a match, and Montrer fills in the texts. After the match
 * PreparerLaFin comes first, then MontrerLesTours shows the empty places and
 * AffichageToursRemplies fills them one by one. MonterSurLIle lifts the queen onto Ile, whose own
 * Preparer must have run by then, or no fighters stand there.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>A player on a shutter: queen and name; before the match clan and cups, after it the towers taken.</summary>
public sealed class InfosJoueur : Element
{
    private const float uneTour = 0.25f, yTours = -150;

    private static readonly string[] metaux = ["duel/tour-bronze", "duel/tour-argent", "duel/tour-or"];

    private readonly string couleur;
    private readonly Image reine = new("", "reine") { Size = new(240), Position = new(0, 60) };
    private readonly Label nom = HudDeMatch.Ligne("", 42, largeur: 320);
    private readonly Label clan = HudDeMatch.Ligne("", 26, largeur: 320);
    private readonly Label coupes = new("", 32, "coupes") { X = 20 };
    private readonly Blason blason = new() { Scale = new(0.5f) };
    private readonly Element debut = new("debut");
    private readonly Element tours = new("tours");
    /// <summary>
    /// The full towers, each lying inside its empty place. Switching one on or off is what marks it
    /// as taken.
    /// </summary>
    private readonly Image[] prises = new Image[metaux.Length];

    public InfosJoueur(bool moi) : base(moi ? "moi" : "adversaire")
    {
        couleur = moi ? "bleue" : "rouge";
        // The two queens start at different points of the rocking, so they don't move in step.
        reine.Add(new Bercement { Periode = 0.8f, Depart = moi ? 0 : 0.5f, Trajet = new(0, 9), Souffle = new(-0.02f, 0.03f) });
        nom.Y = -72;
        clan.Y = -112;
        clan.Style = TextStyle.Title with { Color = Palette.OrClair };
        blason.Position = new(moi ? -135 : 135, 20);
        debut.Add(blason);
        debut.Add(clan);
        debut.Add(new Image("cadres/compteur")
        {
            Fill = Fill.Sliced,
            Size = new(170, 58),
            Y = -162,
            Contents = { coupes, new Image("ui/trophee") { Size = new(62), X = -68 } },
        });
        for (var i = 0; i < prises.Length; i++)
        {
            prises[i] = new(metaux[i]) { Size = new(72, 90) };
            tours.Add(new Image("duel/tour-vide") { Size = prises[i].Size, X = (i - 1) * 78, Contents = { prises[i] } });
        }

        // Ile already exists here, because property initializers run before the body of the
        // constructor.
        foreach (var element in (Element[])[debut, Ile, reine, nom, tours]) Add(element);
    }

    public IleDeLaReine Ile { get; } = new();

    public void Montrer(ParamsPartieJoueur joueur) =>
        Montrer(joueur.nom_joueur, joueur.nom_clan, joueur.logo_fond, joueur.logo_icone, joueur.coupes);

    public void Montrer(string leNom, string? leClan, int fond, int icone, int nombre)
    {
        nom.Text = leNom;
        clan.Text = leClan ?? "";
        coupes.Text = nombre.ToString(CultureInfo.CurrentCulture);
        // Without a club its line is blank, so the counter moves up by 26 to close the gap. The
        // parent is the plate that the constructor has put around the number.
        coupes.Parent!.Y = clan.Text == "" ? -136 : -162;
        blason.Montrer(fond, icone);
        blason.Active = fond != 0;
    }

    /// <summary>
    /// Writes name and club again. The step through an empty text makes sure that each assignment
    /// really changes the value.
    /// </summary>
    public void Reecrire()
    {
        foreach (var ligne in (Label[])[nom, clan])
        {
            var texte = ligne.Text;
            ligne.Text = "";
            ligne.Text = texte;
        }
    }

    /// <summary>As before a match, at that place.</summary>
    public void Ranger(Vector2 place)
    {
        Position = place;
        Scale = Vector2.One;
        Look.Alpha = 1;
        reine.Source = $"duel/reine-{couleur}-joie";
        debut.Active = true;
        tours.Look.Alpha = 0;
        tours.Y = yTours;
        // Also removes the fighters of the last match; Preparer only adds, so they would pile up.
        Ile.Cacher();
    }

    public void PreparerLaFin(bool content)
    {
        // Hides the whole player, towers included. Within this class only Ranger sets this alpha
        // back to 1, so the caller has to fade the player in.
        Look.Alpha = 0;
        reine.Source = $"duel/reine-{couleur}-{(content ? "joie" : "triste")}";
        debut.Active = false;
        foreach (var prise in prises) prise.Active = false;
    }

    public void MontrerLesTours() => tours.FadeAllTo(1, 0.15f);

    public void HideTours() => tours.FadeAllTo(0, 0.15f);

    /// <summary>Her island rises, and she grows. Towers that are still shown make room for it.</summary>
    public void MonterSurLIle(Vector2 place, float taille, float duree)
    {
        this.MoveTo(place, duree, Ease.OutCubic);
        this.ScaleTo(taille, duree, Ease.OutCubic);
        // The row is a child of this scaled element, so its goal is converted to local units. If
        // Premiere were -150, place.Y 50 and taille 1.25, the row would go to -160, and 50 + 1.25
        // * -160 gives -150 again.
        tours.MoveYTo((Recompenses.Premiere - place.Y) / taille, duree, Ease.OutCubic);
        Ile.Surgir();
    }

    public void AffichageToursRemplies(int etoiles, float retard)
    {
        // More stars than places are cut off, and 0 shows nothing. With a retard of 0.1 the towers
        // land at 0.1, 0.35 and 0.6 s.
        for (var i = 0; i < Math.Min(etoiles, prises.Length); i++)
        {
            // The call runs later, when i has moved on, so the lambda needs a variable of its own
            // for each turn.
            var tour = prises[i];
            new Sequence(tour).Pause(retard + i * uneTour).Call(() => DoAffTour(tour)).Start();
        }
    }

    private static void DoAffTour(Image tour)
    {
        tour.Active = true;
        tour.Scale = new(1.5f);
        tour.Look.Alpha = 0;
        tour.Look.Flash = 0.845f;
        tour.ScaleTo(1, 0.225f, Ease.InQuad);
        tour.FadeAllTo(1, 0.19f);
        // The flash holds for 0.065 s and is gone at 0.29 s, just after the next tower has begun.
        tour.Animate(static it => it.Look.Flash, static (it, eclat) => it.Look.Flash = eclat, 0, 0.225f).After(0.065f);
        SoundManager.CallSound(_IDSon.TourEndGame, 0.65f);
    }
}
