using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

public enum RewardKind { Flowers, Gems, Card }

/// <summary>One thing that comes out of a pot.</summary>
/// <param name="Card">Its <c>carte</c> already counts these copies.</param>
/// <param name="IsNew">A card that the player has never owned.</param>
public sealed record Reward(RewardKind Kind, int Count, ModelFruitJoueur? Card = null, bool IsNew = false)
{
    public TypeCarte Rarity => Card?.typeCarte ?? TypeCarte.NON_INVOQUEE;

    /// <summary>A legendary or a mushroom: a spinning card announces it, and no tap can hurry that.</summary>
    public bool IsPrecious => Rarity is TypeCarte.LEGENDARY or TypeCarte.CHAMPIGNON;

    /// <summary>What the last opened pot brought, in the order in which it is shown.</summary>
    public static List<Reward> FromPot()
    {
        List<Reward> list =
        [
            new(RewardKind.Flowers, From_Pots_Ouverture.droplets_a_livrer),
            new(RewardKind.Gems, From_Pots_Ouverture.gems_a_livrer),
        ];
        list.RemoveAll(currency => currency.Count <= 0);
        foreach (var card in From_Pots_Ouverture.fruits_a_livrer ?? [])
            list.Add(new(RewardKind.Card, card.a_livrer, card, From_Pots_Ouverture.IsCarteDecouverte(card.id, card.isChampi())));
        return list;
    }
}
