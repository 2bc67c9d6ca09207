using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>A member in a list of a sheet. It follows the clan's changes, and a click opens the member's profile.</summary>
public abstract class MemberRow : ListRow
{
    private ResultatRechercheClub? clan;

    protected MemberRow(float reservedWidth = 0) : base(withFagnon: false, reservedWidth: reservedWidth) =>
        this.WhenClicked(AfficherFicheJoueur).Add(new Listener(ModelInfoClub.OnChange, Refresh));

    /// <summary>Its place in the list, from 1.</summary>
    public int ID { get; private set; }

    public ResultatRechercheClub_InfoJoueur? Member { get; private set; }

    /// <summary>The profile is about to open: the sheet is to step aside.</summary>
    public required Action Clicked { get; init; }

    /// <summary>The profile has closed.</summary>
    public required Action ClickedBack { get; init; }

    /// <summary>Shows a member, at that place in the list.</summary>
    public void GenereItem(int id, ResultatRechercheClub_InfoJoueur member, ResultatRechercheClub? clan)
    {
        ID = id;
        Member = member;
        this.clan = clan;
        Refresh();
    }

    protected abstract void AfficherDonneesSupplementaires(ResultatRechercheClub_InfoJoueur member);

    private void Refresh()
    {
        if (Member is not { } member) return;

        // The server's own clans number their members apart from the players.
        var me = !member.JoueurIA && member.no_joueur == ModelJoueur.IDJoueur;
        Rank = ID;
        Show(
            me ? ModelJoueur.nom : member.nom,
            ModelTexte.GetTexte(ModelTexte.ClubTexte_Rangs[(int)member.rang]),
            me ? Frames.MyRow : Frames.CreamRow);
        AfficherDonneesSupplementaires(member);
    }

    private void AfficherFicheJoueur()
    {
        if (Member is null) return;

        Member.GetInfosJoueur(Refresh);

        // In this order, so that a click beside the profile is the profile's.
        Clicked();
        GestionFicheJoueur.AfficherFicheJoueur(Member, clan, after: ClickedBack);
    }
}
