using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clans that the last search has found.</summary>
public sealed class GestionItemsClubRejoindre : Element
{
    private const float queenSpace = 260;

    private readonly RecyclingList<ItemClubRejoindre> list;
    private ResultatRechercheClub[]? clans;

    public GestionItemsClubRejoindre() : base("results")
    {
        list = new(static () => new(), (row, i) => row.UpdateAffichage(clans![i]));
        Add(list.FillParent(top: Theme.Gap));
    }

    /// <summary>The free height under the last clan, or under the queen if no clan was found; 0 until a search is answered.</summary>
    public float FreeSpace => clans switch
    {
        null => 0,
        [] => (list.Height - queenSpace) / 2,
        _ => list.Height - clans.Length * Theme.RowStep,
    };

    public void UpdateListClubs()
    {
        clans = [.. ResultatsRechercheClub.Resultats];
        list.Show(clans.Length);
        list.GoTo(0);
        if (clans.Length == 0) list.ShowEmpty(Texts.NoClanFound, onCream: false);
    }
}
