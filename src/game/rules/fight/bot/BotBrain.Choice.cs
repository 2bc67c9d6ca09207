using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Fight;

// Which card of its hand it takes, and whether it plays it now.
public sealed partial class BotBrain
{
    /// <summary>A card of the bot's hand: what it is worth now, and where it would be played.</summary>
    private readonly record struct CarteAI(ModelFruit monModel, float PotentielCarte, int pos, Floor Floor)
    {
        public int num => monModel.num;

        public override string ToString() => FormattableString.Invariant($"{monModel.nom} ({monModel.cout_nectar}) {PotentielCarte:0}");
    }

    // The best card most of the time, a worse one now and then; and never quite where it wanted.
    private CarteAI GetBestCarte(CarteAI[] cards)
    {
        var order = cards.OrderByDescending(static card => card.PotentielCarte).ToArray();
        var roll = GameRandom.Between(0, 101);
        var intelligence = player.intelligenceIA;
        var (first, second, third) = (intelligence?.Choix1 ?? 75, intelligence?.Choix2 ?? 15, intelligence?.Choix3 ?? 7);
        var card = roll <= first ? order[0] : roll <= first + second ? order[1] : roll <= first + second + third ? order[2] : order[3];

        // Ninjas jump exactly there.
        return AI_brain.whoAmI(card.num) == AI_brain.type_Unite.Ninja ? card
            : card with { pos = Math.Clamp(card.pos + GameRandom.Between(-player.habileteIA, player.habileteIA), 15, 1345) };
    }

    private bool ShouldPlay(CarteAI card)
    {
        var canPay = Nectar > PartieController.GetPrice(card.monModel.cout_nectar, seat);
        if (StarJ1 <= StarJ2 && ParamsPartie.Arene <= 2 && ShouldGoEasy) return (canPay && !CantPlayForNiaise && GetNbUnitsJ2 < 2) || tNect10 >= 2;

        if (!(canPay && card.PotentielCarte >= 15) && tNect10 < ValRand10) return false;
        if (ShouldGoEasy && (CupsJ1 < 150 && GetNbUnitsJ2 >= 2 || CupsJ1 < 230 && GetNbUnitsFortesJ2 >= 3)) return false;

        ValRand10 = GameRandom.Between(0.5f, 1.25f);
        return true;
    }

    /// <summary>Against a beginner the bot holds its cards back until the player has more fighters on the field.</summary>
    private bool CantPlayForNiaise => CupsJ1 switch
    {
        < 150 => GetNbUnitsJ1 <= GetNbUnitsJ2 + 1,
        < 180 => GetNbUnitsJ1 <= GetNbUnitsJ2,
        _ => false,
    };
}
