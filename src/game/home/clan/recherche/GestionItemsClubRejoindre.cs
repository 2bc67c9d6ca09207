using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clans that the last search has found.</summary>
public sealed class GestionItemsClubRejoindre : Element
{
    private readonly ListeRecyclee<ItemClubRejoindre> liste;
    private ResultatRechercheClub[] clans = [];

    public GestionItemsClubRejoindre() : base("resultats")
    {
        liste = new(static () => new(), (ligne, i) => ligne.UpdateAffichage(clans[i]));
        Add(liste.FillParent(top: Theme.Ecart));
    }

    public void UpdateListClubs()
    {
        if (IsDestroyed) return;

        clans = [.. ResultatsRechercheClub.Resultats];
        liste.Montrer(clans.Length);
        liste.Aller(0);
        if (clans.Length == 0) liste.DireVide(Textes.AucunClanTrouve, surCreme: false);
    }
}
