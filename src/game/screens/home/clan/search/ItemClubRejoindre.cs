/*
 * Shows one clan from the search results and opens its sheet on a click. A row is built without a
 * clan; GestionItemsClubRejoindre then hands it one through UpdateAffichage, which fills the row
 * and keeps the clan for the click.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Clan;

/// <summary>A clan that was found; a click opens its sheet.</summary>
public sealed class ItemClubRejoindre : ListRow
{
    private const float membersWidth = 190;

    private readonly Label NbJoueurs = TextPresets.Brown().OnOneLine(120).AlignedLeft();
    private ResultatRechercheClub? resultat;

    public ItemClubRejoindre() : base(Theme.PageWidth, withRank: false, reservedWidth: membersWidth)
    {
        // Measured leftwards from the cups: the count takes 8 to 128, the icon 134 to 190, which
        // is just the reserved membersWidth.
        var x = Cups.X - Cups.Width;
        this.WhenClicked(click).With(Icons.Create("icons/friends", 56).At(Align.Right, x - 134, 3), NbJoueurs.At(Align.Right, x - 8, 3));
    }

    public void UpdateAffichage(ResultatRechercheClub clan)
    {
        resultat = clan;
        // The type's number is the index into the texts, so the two must keep the same order.
        Show(clan.nom, ModelTexte.GetTexte(ModelTexte.ClubTexte_Etat[(int)clan.type]));
        Fagnon.UpdateFagnon(clan.logo_fond, clan.logo_icone);
        Cups.Value = clan.coupe_somme;
        NbJoueurs.Text = $"{TextPresets.Number(clan.nombre_de_membre)}/{TextPresets.Number(ParamsJeu.taille_max_club)}";
    }

    private void click()
    {
        if (resultat is not null) GestionFicheClub.OpenWithDetails(resultat);
    }
}
