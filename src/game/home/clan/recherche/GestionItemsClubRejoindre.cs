using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clans that the last search has found.</summary>
public sealed class GestionItemsClubRejoindre : Element
{
    private const float placeDeLaReine = 260;

    private readonly ListeRecyclee<ItemClubRejoindre> liste;
    private ResultatRechercheClub[]? clans;

    public GestionItemsClubRejoindre() : base("resultats")
    {
        liste = new(static () => new(), (ligne, i) => ligne.UpdateAffichage(clans![i]));
        Add(liste.FillParent(top: Theme.Ecart));
    }

    /// <summary>Under the last clan, or under the queen who has found none. Until a search is answered there is none.</summary>
    public float PlaceLibre => clans switch
    {
        null => 0,
        [] => (liste.Height - placeDeLaReine) / 2,
        _ => liste.Height - clans.Length * Theme.PasDeLigne,
    };

    public void UpdateListClubs()
    {
        clans = [.. ResultatsRechercheClub.Resultats];
        liste.Montrer(clans.Length);
        liste.Aller(0);
        if (clans.Length == 0) liste.DireVide(Textes.AucunClanTrouve, surCreme: false);
    }
}
