/*
 * Fills the part of a member's row that MemberRow leaves open. The base calls
 * AfficherDonneesSupplementaires at the end of its Refresh, so it runs again on the same row after
 * a clan change and must set each value anew.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>A member on a clan's sheet: donations, cups, and a green dot while online.</summary>
public sealed class Item_Joueur : MemberRow
{
    private const float giftsWidth = 160;

    private readonly Label NbDons_txt = TextPresets.Brown().OnOneLine(giftsWidth);
    private readonly Image parentOnline = Icons.Create(Badge.Green, 34).CenteredOn(Align.TopLeft, 16, -16);

    public Item_Joueur() : base(reservedWidth: giftsWidth)
    {
        var x = Cups.X - Cups.Width - 8;
        parentOnline.Name = "online";
        this.With(TextPresets.Soft(Texts.Gifts).OnOneLine(giftsWidth).At(Align.Right, x, 22), NbDons_txt.At(Align.Right, x, -15), parentOnline);
    }

    protected override void AfficherDonneesSupplementaires(ResultatRechercheClub_InfoJoueur member)
    {
        NbDons_txt.Text = TextPresets.Number(member.dons);
        Cups.Value = member.coupes;
        // Computer-run members are ruled out before the lookup, as their number may equal a
        // player's; a player not found counts as offline.
        parentOnline.Active = !member.JoueurIA && ModelInfoClub.GetJoueurByID(member.no_joueur) is { en_ligne: true };
    }
}
