using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home;

/// <summary>How many copies of a card there are, of those that its next level takes: blue on the way, green when it can grow.</summary>
public static class JaugeDeCopies
{
    private const string enRoute = "icones/fleche-bleue", prete = "icones/fleche-verte";

    public static Jauge Creer(float largeur) => new(largeur, Jauge.Bleue, enRoute, tailleIcone: 56);

    /// <summary>The copies that the next level takes; none at the top level.</summary>
    public static int? Requises(TypeCarte rarete, int niveau)
    {
        var suivant = ParamsJeu.GetInfoUpgradeCarte(niveau + 1);
        return suivant.niv > niveau ? suivant.GetNBCarteUpgrade(rarete) : null;
    }

    /// <param name="copies">In place of the card's own, while they are being counted.</param>
    public static Jauge MontrerCopies(this Jauge jauge, ModelFruitJoueur carte, int? copies = null, bool anime = false)
    {
        var nombre = copies ?? carte.carte;
        var requises = Requises(carte.typeCarte, carte.niv);
        jauge.Couleur = requises is null ? Jauge.Or : nombre >= requises ? Jauge.Verte : Jauge.Bleue;
        jauge.Icone.Source = requises is null ? Icones.Etoile : nombre >= requises ? prete : enRoute;
        jauge.Montrer(nombre, requises ?? 0, anime);
        if (requises is null) jauge.Legende.Text = Textes.Max;
        return jauge;
    }
}
