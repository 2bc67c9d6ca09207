using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>A member in a list of a sheet. It follows the clan's changes, and a click opens the member's profile.</summary>
public abstract class MemberRow : ListRow
{
    protected MemberRow(float reservedWidth = 0) : base(withFagnon: false, reservedWidth: reservedWidth) =>
        this.WhenClicked(AfficherFicheJoueur).Add(new Listener(ModelInfoClub.OnChange, GenereItem));

    /// <summary>Its place in the list, from 1.</summary>
    public int ID { get; set; }

    public ResultatRechercheClub_InfoJoueur? Member { get; set; }

    public ResultatRechercheClub? Clan { get; set; }

    /// <summary>The profile is about to open: the sheet is to step aside.</summary>
    public Action? Clicked { get; set; }

    /// <summary>The profile has closed.</summary>
    public Action? ClickedBack { get; set; }

    /// <summary>Shows the member that it was given.</summary>
    public void GenereItem()
    {
        if (Member is not { } member) return;

        // The server's own clans number their members apart from the players.
        var me = !member.JoueurIA && member.no_joueur == ModelJoueur.IDJoueur;
        Rank = ID;
        Show(member.nom, ModelTexte.GetTexte(ModelTexte.ClubTexte_Rangs[(int)member.rang]), me ? Frames.MyRow : Frames.CreamRow);
        AfficherDonneesSupplementaires(member);
    }

    protected abstract void AfficherDonneesSupplementaires(ResultatRechercheClub_InfoJoueur member);

    private void AfficherFicheJoueur()
    {
        if (Member is null) return;

        Member.GetInfosJoueur(GenereItem);

        // In this order, so that a click beside the profile is the profile's.
        Clicked?.Invoke();
        GestionFicheJoueur.AfficherFicheJoueur(Member, Clan, ClickedBack is null ? [] : [ClickedBack]);
    }
}
