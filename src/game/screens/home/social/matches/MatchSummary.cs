/*
 * Lays out a past match with a MatchSide for each player and the result between them. Show may be
 * called repeatedly on one card, so it sets the texts, the star and the watch button anew each
 * time. Subclasses build on Buttons, Match and HasReplay, as ItemHisto does for sharing. Watching
 * goes from CallReplay to ActionsJeu, with the overlay up until DoLancerReplay gets the status.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>A past match on one card: its kind, both players with their decks, the stars, and the way to its replay.</summary>
public class MatchSummary : Image
{
    /// <summary>
    /// A side of 516 on a margin of 22 leaves 74 at the top for the title.
    /// </summary>
    public const float FixedHeight = 612;

    protected const float ButtonWidth = 206;

    private const float margin = 22;

    private readonly Label ResultatTitre = TextPresets.Brown().OnOneLine(500).AlignedLeft();
    private readonly Label ResultatNb = TextPresets.White(size: Theme.TitleText).OnOneLine(190);
    private readonly Image star = Icons.Create(Icons.Star, 56);
    private readonly MatchSide mySide, opponentSide;
    private readonly Button BoutonWatch;

    /// <param name="sheet">The sheet that steps aside for a card, and closes for a profile.</param>
    public MatchSummary(Abs_Fiche sheet, float cardDelay = 0.15f) : base(Frames.CreamRow, "match")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.ContentWidth, FixedHeight);
        mySide = new(sheet, onLeft: true, cardDelay);
        opponentSide = new(sheet, onLeft: false, cardDelay);
        BoutonWatch = new(Texts.Watch, ButtonColor.Blue, CallReplay, ButtonWidth);
        this.With(
            ResultatTitre.At(Align.TopLeft, margin + 6, -20),
            mySide.At(Align.BottomLeft, margin, margin),
            opponentSide.At(Align.BottomRight, -margin, margin),
            star.CenteredOn(Align.Top, 0, -78),
            ResultatNb.CenteredOn(Align.Top, 0, -138),
            Buttons.With(BoutonWatch).CenteredOn(Align.Bottom, 0, 94));
    }

    /// <summary>
    /// Subclasses add their buttons beside Watch: two of 206 with the gap of 10 take 422.
    /// </summary>
    protected Row Buttons { get; } = new(10);

    /// <summary>
    /// Starts as an empty match rather than null, so HasReplay can be read before the first Show.
    /// </summary>
    protected ModelInfoDuel Match { get; private set; } = new();

    /// <summary>
    /// Both numbers must be above zero; a 0 in either one hides the watch button.
    /// </summary>
    protected bool HasReplay => Match is { idArchive: > 0, serveurArchive: > 0 };

    /// <param name="inProgress">Nobody knows the stars yet.</param>
    public void Show(ModelInfoDuel match, bool withLevels = true, bool inProgress = false)
    {
        Match = match;
        // Kinds not named here, TypeDePartie.ami among them, are titled as friendly.
        ResultatTitre.Text = match.typeDePartie switch
        {
            TypeDePartie.normal => Texts.RankedMatch,
            TypeDePartie.double_normal => Texts.DoubleMatch,
            TypeDePartie.double_ami => Texts.FriendlyDoubleMatch,
            _ => Texts.FriendlyMatch,
        };
        var mine = TextPresets.Colorize(TextPresets.Number(match.etoilesMoi), Palette.Own);
        var theirs = TextPresets.Colorize(TextPresets.Number(match.etoilesAdversaire), Palette.Opponent);
        // The player's own stars come first, so two against one reads "2 - 1". The size is set in
        // both cases because the card may have shown the other one before.
        ResultatNb.Text = inProgress ? Texts.DuelVersus : $"{mine} - {theirs}";
        ResultatNb.FontSize = inProgress ? Theme.CaptionText : Theme.TitleText;
        star.Active = !inProgress;
        // Both players must be present. GestionFicheInfosCombat checks this before it opens.
        mySide.Show(match.moi!, withLevels);
        opponentSide.Show(match.adversaire!, withLevels);
        BoutonWatch.Active = HasReplay;
    }

    private void CallReplay()
    {
        ScreenLoader.ShowOverlay();
        ActionsJeu.LancerReplay(Match, ModelJoueur.IDJoueur, DoLancerReplay);
    }

    private static void DoLancerReplay(ActionsJeu.StatusLancerReplay status)
    {
        ScreenLoader.HideOverlay();
        // The overlay goes whatever the status, but only a missing replay is worth a message.
        if (status == ActionsJeu.StatusLancerReplay.replay_non_disponible) AffichageInfos.AfficheMessage(Texts.MatchNotRecorded);
    }
}
