/*
 * Adds an age and a share button to the match card. InitItemHisto is called for each match the row
 * takes on, and a share goes from CallShare through ActionsClub to DoShare, which works out the
 * button again.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>A match of the player's own: it also tells when it was played, and can be shared with the clan.</summary>
public sealed class ItemHisto : MatchSummary
{
    private const string comment = "top replay !";
    private const int justNow = 60;

    private readonly Label IlYa = TextPresets.Soft().OnOneLine(320).AlignedRight();
    private readonly Button BoutonShare;

    public ItemHisto(Abs_Fiche sheet) : base(sheet, cardDelay: 0.12f)
    {
        Buttons.Add(BoutonShare = new(Texts.Share, ButtonColor.Violet, CallShare, ButtonWidth));
        Add(IlYa.At(Align.TopRight, -28, -24));
    }

    public void InitItemHisto(ModelInfoDuel match)
    {
        var elapsed = ModelPrincipal.GetTempsPasseFrom(match.heure);
        Show(match);
        // Up to 60 seconds the age stays blank; from 61 it is written out.
        IlYa.Text = elapsed > justNow ? Texts.Ago.With("temps", Texte.ToCoCTimeNoSec(elapsed)) : "";
        UpdateShare();
    }

    private void UpdateShare() => BoutonShare.Active = HasReplay && ModelJoueur.no_clan > 0 && !ModelInfoClub.VideoPartagee(Match.no_partie);

    private void CallShare()
    {
        ScreenLoader.ShowOverlay();
        ActionsClub.PartagerUnReplay(Match.no_partie, comment, DoShare);
    }

    /// <summary>
    /// UpdateShare hides the button once the match counts as shared. It reads the row's current
    /// match, so it also holds for a row that has moved on meanwhile.
    /// </summary>
    private void DoShare(ResultatPartageReplay resultat)
    {
        ScreenLoader.HideOverlay();
        if (!IsDestroyed) UpdateShare();
        ClanMessages.Show(ClanMessages.For(resultat));
    }
}
