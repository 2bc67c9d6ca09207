/*
 * Plays the end of a match as two routines that the caller runs one after the other.
 * AffichageResultat resets the screen and animates it: night, ribbon, queens, then the towers of
 * both sides, rank by rank. Proposer brings in the buttons, waits until a touch has filled choix,
 * then calls that action. Accueil and Rejouer must be set before the player touches a button, for
 * they are read at that moment. The nested Camp draws one side and takes its pictures and number
 * of places from the outer tours table.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The end of a match: its result on a ribbon, the towers that each side has brought down, and where to go next.</summary>
public sealed class EcranResultat : Element
{
    private const float uneTour = 0.25f;

    /// <summary>
    /// The index is a tower's rank: the star counts, the places of a Camp and these pictures all go
    /// by it.
    /// </summary>
    private static readonly string[] tours = ["duel/tour-bronze", "duel/tour-argent", "duel/tour-or"];

    private readonly Image nuit = new("", "nuit") { Tint = Palette.Encre };
    private readonly Image rayons = new("effets/rayons", "rayons")
    {
        Size = new(1300),
        Position = new(0, 170),
        Tint = Palette.Paille,
        Alpha = 0.45f,
        TakesInput = false,
    };
    private readonly Image ruban = new("", "ruban") { Fill = Fill.Sliced, Size = new(660, 150), Position = new(0, 330), TakesInput = false };
    private readonly Label titre = new("", 66, "titre") { Position = new(0, 14), Width = 440, MinFontSize = 30 };
    private readonly Camp moi = new(-180);
    private readonly Camp adversaire = new(180);
    private readonly Row boutons = new(28, "boutons") { Position = new(0, -330) };
    private readonly Particles confettis = new(new("effets/confetti")
    {
        Burst = 90,
        Rate = 20,
        Duration = 15,
        Life = (2, 4),
        Speed = (2, 7),
        Direction = (50, 130),
        Gravity = new(0, -5),
        Drag = 0.7f,
        Area = new(6, 0.5f),
        Scale = (0.7f, 1.5f),
        Rotation = (0, 360),
        Spin = (-400, 400),
        Colors = [Palette.Jaune, Palette.Nectar, Palette.Ciel, Palette.VertPomme, Palette.Blanc],
        Confetti = true,
        StaysBehind = false,
    }) { PlaysAtOnce = false, Position = new(0, 330) };
    /// <summary>
    /// Null until a button has counted. Choisir fills it with ??=, so a second touch changes
    /// nothing, while a null action leaves it empty and the wait in Proposer goes on.
    /// </summary>
    private Action? choix;

    public EcranResultat() : base("resultat")
    {
        ruban.Add(titre);
        // The lambda reads the property at the touch, so the action may be set, or changed, long
        // after the constructor has run.
        boutons.Add(Bouton("ui/bouton-violet", "ui/icone-maison", () => Choisir(Accueil)));
        boutons.Add(Bouton("ui/bouton-vert", "ui/icone-recommencer", () => Choisir(Rejouer)));
        foreach (var element in (SceneObject[])[nuit.FillParent(-2000, -2000, -2000, -2000), rayons, moi, adversaire, confettis, ruban,
            boutons])
            Add(element);
        Active = false;
    }

    public Action? Accueil { get; set; }
    public Action? Rejouer { get; set; }

    /// <summary>Shows everything in turn.</summary>
    /// <param name="resultat">1 won, 0 draw, -1 lost.</param>
    public IEnumerator<Wait> AffichageResultat(int resultat)
    {
        Active = true;
        Look.Alpha = 1;
        boutons.Active = false;
        nuit.Alpha = 0;
        nuit.FadeTo(0.62f, 0.5f);
        var (nom, texte) = resultat switch
        {
            > 0 => ("victoire", Textes.Victoire),
            < 0 => ("defaite", Textes.Defaite),
            _ => ("egalite", Textes.Egalite),
        };
        ruban.Source = $"duel/ruban-{nom}";
        titre.Text = texte;
        ruban.Scale = new(0.2f, 0);
        ruban.ScaleTo(1, 0.45f, Ease.OutBack);
        // Rays and confetti belong to a win. The turn starts from 0 so that the loop makes full
        // circles.
        rayons.Active = resultat > 0;
        rayons.Rotation = 0;
        rayons.RotateTo(360, 40).Loop();
        if (resultat > 0) confettis.Play();
        // A draw passes both tests, so 0 makes both queens glad; otherwise only the winner's is.
        moi.Preparer("bleue", resultat >= 0);
        adversaire.Preparer("rouge", resultat <= 0);
        yield return Wait.For(0.7f);

        // With 2 stars against 1, rank 0 lights both sides at once, rank 1 only this player's, and
        // rank 2 neither. A rank that nobody reached costs no wait, so the towers take 0.5 s here,
        // and no time after a match without stars.
        for (var i = 0; i < tours.Length; i++)
        {
            var (a, b) = (i < PartieController.StarP1Fin, i < PartieController.StarP2Fin);
            if (a) moi.DoAffTour(i);
            if (b) adversaire.DoAffTour(i);
            if (a || b) yield return Wait.For(uneTour);
        }

        yield return Wait.For(0.5f);
    }

    /// <summary>Offers the ways on, and waits for the player to take one.</summary>
    public IEnumerator<Wait> Proposer()
    {
        // Cleared before the wait, since a choice left from the last match would end it at once.
        choix = null;
        boutons.Jaillir();
        yield return Wait.Until(() => choix is not null);

        boutons.Rentrer();
        choix!();
    }

    // The first touch counts.
    private void Choisir(Action? action) => choix ??= action;

    private static Image Bouton(string fond, string icone, Action auClic) => new(fond)
    {
        Fill = Fill.Sliced, Size = new(210, 118), Contents =
        {
            new Image(icone) { Size = new(78), Position = new(0, 5), TakesInput = false },
            Boutons.Clic(auClic),
        },
    };

    /// <summary>One side: its queen over the three towers it had to bring down.</summary>
    private sealed class Camp : Element
    {
        private readonly Image reine = new("", "reine") { Size = new(250), Position = new(0, 150), TakesInput = false };
        private readonly Image[] places = new Image[tours.Length];

        public Camp(float x) : base("camp")
        {
            X = x;
            Add(reine);
            // The places stand at -98, 0 and 98; being 92 wide, they leave gaps of 6.
            for (var i = 0; i < places.Length; i++)
                Add(places[i] = new("duel/tour-vide") { Size = new(92, 115), Position = new((i - 1) * 98, -50), TakesInput = false });
        }

        /// <summary>
        /// Must run before DoAffTour, since it empties the places that an earlier match has filled.
        /// </summary>
        public void Preparer(string couleur, bool content)
        {
            reine.Source = $"duel/reine-{couleur}-{(content ? "joie" : "triste")}";
            reine.Jaillir().After(0.3f);
            foreach (var place in places) place.Source = "duel/tour-vide";
            if (content) reine.MoveYTo(166, 0.45f, Ease.OutQuad).Loop(backAndForth: true);
        }

        public void DoAffTour(int i)
        {
            places[i].Source = tours[i];
            places[i].Sursauter(1.5f);
            SoundManager.CallSound(_IDSon.TourEndGame, 0.65f);
        }
    }
}
