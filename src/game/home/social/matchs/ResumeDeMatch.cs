/*
 * Lays out a match once and rewrites it on each Montrer, so one card can be reused for many
 * matches in a list. Montrer stores the match in datas, which the replay button and subclasses
 * read later, and passes each player to its CoteDUnMatch. A replay request raises the overlay, and
 * its callback takes it down.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>A past match on one card: its kind, both players with their decks, the stars, and the way to its replay.</summary>
public class ResumeDeMatch : Image
{
    /// <summary>
    /// The two sides take 516 above a margin of 22, which leaves 74 at the top for the title.
    /// GestionFicheHisto also derives the spacing of its rows from this.
    /// </summary>
    public const float Hauteur = 612;

    protected const float LargeurBouton = 206;

    private const float marge = 22;

    private readonly Label ResultatTitre = Typo.Brun().SurUneLigne(500).AGauche();
    private readonly Label ResultatNb = Typo.Blanc(taille: Theme.TexteTitre).SurUneLigne(190);
    private readonly Image etoile = Icones.Creer(Icones.Etoile, 56);
    private readonly CoteDUnMatch j1, j2;
    private readonly Bouton BoutonWatch;

    /// <param name="fiche">The sheet that steps aside for a card, and closes for a profile.</param>
    public ResumeDeMatch(Abs_Fiche fiche, float avantLaCarte = 0.15f) : base(Cadres.LigneCreme, "match")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.LargeurContenu, Hauteur);
        j1 = new(fiche, aGauche: true, avantLaCarte);
        j2 = new(fiche, aGauche: false, avantLaCarte);
        BoutonWatch = new(Textes.Regarder, Teinte.Bleu, CallReplay, LargeurBouton);
        this.Avec(
            ResultatTitre.A(Align.TopLeft, marge + 6, -20),
            j1.A(Align.BottomLeft, marge, marge),
            j2.A(Align.BottomRight, -marge, marge),
            etoile.CentreSur(Align.Top, 0, -78),
            ResultatNb.CentreSur(Align.Top, 0, -138),
            Boutons.Avec(BoutonWatch).CentreSur(Align.Bottom, 0, 94));
    }

    /// <summary>
    /// Created before the constructor body runs, which puts the replay button in it. What a
    /// subclass adds therefore comes after that button.
    /// </summary>
    protected Row Boutons { get; } = new(10);

    /// <summary>
    /// Starts as an empty match rather than null, so it can be read before the first Montrer, its
    /// only writer afterwards.
    /// </summary>
    protected ModelInfoDuel datas { get; private set; } = new();

    /// <summary>
    /// Both are needed: an idArchive of 12 with a serveurArchive of 0 counts as no archive.
    /// </summary>
    protected bool AUneArchive => datas is { idArchive: > 0, serveurArchive: > 0 };

    /// <param name="enCours">Nobody knows the stars yet.</param>
    public void Montrer(ModelInfoDuel match, bool avecNiveaux = true, bool enCours = false)
    {
        datas = match;
        // Any kind not listed, ami included, is titled as a friendly match.
        ResultatTitre.Text = match.typeDePartie switch
        {
            TypeDePartie.normal => Textes.PartieClassee,
            TypeDePartie.double_normal => Textes.PartieDouble,
            TypeDePartie.double_ami => Textes.PartieDoubleAmicale,
            _ => Textes.PartieAmicale,
        };
        var miennes = Typo.Colorer(Typo.Nombre(match.etoilesMoi), Palette.Moi);
        var siennes = Typo.Colorer(Typo.Nombre(match.etoilesAdversaire), Palette.Lui);
        ResultatNb.Text = enCours ? Textes.DuelContre : $"{miennes} - {siennes}";
        // Size and star are set in both cases because the card is reused: a match in progress
        // would otherwise leave its small text to the next one.
        ResultatNb.FontSize = enCours ? Theme.TexteLegende : Theme.TexteTitre;
        etoile.Active = !enCours;
        // Both players must be present, as the ! checks nothing when it runs.
        // GestionFicheInfosCombat turns away a duel that lacks one before it opens.
        j1.Montrer(match.moi!, avecNiveaux);
        j2.Montrer(match.adversaire!, avecNiveaux);
        BoutonWatch.Active = AUneArchive;
    }

    private void CallReplay()
    {
        ScreenLoader.ShowOverlay();
        ActionsJeu.LancerReplay(datas, ModelJoueur.IDJoueur, DoLancerReplay);
    }

    /// <summary>
    /// Static, so it needs nothing from the card, which may be gone by then. Only
    /// replay_non_disponible brings a message; other statuses just lift the overlay.
    /// </summary>
    private static void DoLancerReplay(ActionsJeu.StatusLancerReplay status)
    {
        ScreenLoader.HideOverlay();
        if (status == ActionsJeu.StatusLancerReplay.replay_non_disponible) AffichageInfos.AfficheMessage(Textes.PartieNonGardee);
    }
}
