using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

public enum SorteDeRecompense { Fleurs, Gemmes, Carte }

/// <summary>One thing that comes out of a pot.</summary>
/// <param name="Carte">Its <c>carte</c> already counts these copies.</param>
/// <param name="Nouvelle">A card that the player has never owned.</param>
public sealed record Recompense(SorteDeRecompense Sorte, int Nombre, ModelFruitJoueur? Carte = null, bool Nouvelle = false)
{
    public TypeCarte Rarete => Carte?.typeCarte ?? TypeCarte.NON_INVOQUEE;

    /// <summary>Keeps the player waiting, and cannot be hurried.</summary>
    public bool Precieuse => Rarete is TypeCarte.LEGENDARY or TypeCarte.CHAMPIGNON;

    /// <summary>What the last opened pot brought, in the order in which it is shown.</summary>
    public static List<Recompense> DuPot()
    {
        List<Recompense> liste =
        [
            new(SorteDeRecompense.Fleurs, From_Pots_Ouverture.droplets_a_livrer),
            new(SorteDeRecompense.Gemmes, From_Pots_Ouverture.gems_a_livrer),
        ];
        liste.RemoveAll(monnaie => monnaie.Nombre <= 0);
        foreach (var carte in From_Pots_Ouverture.fruits_a_livrer ?? [])
            liste.Add(new(SorteDeRecompense.Carte, carte.a_livrer, carte, From_Pots_Ouverture.IsCarteDecouverte(carte.id, carte.isChampi())));
        return liste;
    }
}
