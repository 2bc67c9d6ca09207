using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clans that the last search has found.</summary>
public sealed class GestionItemsClubRejoindre : Element
{
    private const float queenSpace = 260;

    private readonly RecyclingList<ItemClubRejoindre> liste;
    private ResultatRechercheClub[]? clans;

    public GestionItemsClubRejoindre() : base("results")
    {
        liste = new(static () => new(), (row, i) => row.UpdateAffichage(clans![i]));
        Add(liste.FillParent(top: Theme.Gap));
    }

    /// <summary>The free height under the last clan, or under the queen if no clan was found; 0 until a search is answered.</summary>
    public float FreeSpace => clans switch
    {
        null => 0,
        [] => (liste.Height - queenSpace) / 2,
        _ => liste.Height - clans.Length * Theme.RowStep,
    };

    public void UpdateListClubs()
    {
        clans = [.. ResultatsRechercheClub.Resultats];
        liste.Show(clans.Length);
        liste.GoTo(0);
        if (clans.Length == 0) liste.ShowEmpty(Texts.NoClanFound, onCream: false);
    }
}
