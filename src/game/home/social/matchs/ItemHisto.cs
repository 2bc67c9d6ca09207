/*
 * Adds an age and a share button to the match card, the button going into the row inherited from
 * ResumeDeMatch. InitItemHisto runs each time the list binds the row to a match. Sharing keeps the
 * overlay up from CallShare until DoShare gets the answer.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>A match of the player's own: it also tells when it was played, and can be shared with the clan.</summary>
public sealed class ItemHisto : ResumeDeMatch
{
    private const string commentaire = "top replay !";
    private const int aLInstant = 60;

    private readonly Label IlYa = Typo.Doux().SurUneLigne(320).ADroite();
    private readonly Bouton BoutonShare;

    public ItemHisto(Abs_Fiche fiche) : base(fiche, avantLaCarte: 0.12f)
    {
        Boutons.Add(BoutonShare = new(Textes.Partager, Teinte.Violet, CallShare, LargeurBouton));
        Add(IlYa.A(Align.TopRight, -28, -24));
    }

    public void InitItemHisto(ModelInfoDuel match)
    {
        var depuis = ModelPrincipal.GetTempsPasseFrom(match.heure);
        // Comes before MajPartage, which reads the datas that Montrer sets.
        Montrer(match);
        // At 60 the label is still empty; from 61 it tells the time passed.
        IlYa.Text = depuis > aLInstant ? Textes.IlYA.Avec("temps", Texte.ToCoCTimeNoSec(depuis)) : "";
        MajPartage();
    }

    private void MajPartage() => BoutonShare.Active = AUneArchive && ModelJoueur.no_clan > 0 && !ModelInfoClub.VideoPartagee(datas.no_partie);

    private void CallShare()
    {
        ScreenLoader.ShowOverlay();
        ActionsClub.PartagerUnReplay(datas.no_partie, commentaire, DoShare);
    }

    private void DoShare(ResultatPartageReplay resultat)
    {
        ScreenLoader.HideOverlay();
        // The row may be destroyed before the answer. Only the button depends on it; the overlay
        // and the message are dealt with either way.
        if (!IsDestroyed) MajPartage();
        MotsDuClan.Dire(MotsDuClan.Pour(resultat));
    }
}
