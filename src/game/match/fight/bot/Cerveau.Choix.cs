using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

// Which card of its hand it takes, and whether it plays it now.
public sealed partial class Cerveau
{
    /// <summary>A card of its hand, as it judges it now.</summary>
    private readonly record struct CarteAI(ModelFruit monModel, float PotentielCarte, int pos, Floor Floor)
    {
        public int num => monModel.num;

        public override string ToString() => FormattableString.Invariant($"{monModel.nom} ({monModel.cout_nectar}) {PotentielCarte:0}");
    }

    // The best card most of the time, a worse one now and then; and never quite where it wanted.
    private CarteAI GetBestCarte(CarteAI[] cartes)
    {
        var ordre = cartes.OrderByDescending(static carte => carte.PotentielCarte).ToArray();
        var r = GameRandom.Between(0, 101);
        var ia = joueur.intelligenceIA;
        var (un, deux, trois) = (ia?.Choix1 ?? 75, ia?.Choix2 ?? 15, ia?.Choix3 ?? 7);
        var carte = r <= un ? ordre[0] : r <= un + deux ? ordre[1] : r <= un + deux + trois ? ordre[2] : ordre[3];

        // Ninjas jump exactly there.
        return AI_brain.whoAmI(carte.num) == AI_brain.type_Unite.Ninja ? carte
            : carte with { pos = Math.Clamp(carte.pos + GameRandom.Between(-joueur.habileteIA, joueur.habileteIA), 15, 1345) };
    }

    private bool VeutJouer(CarteAI carte)
    {
        var peut = Nectar > PartieController.Prix(carte.monModel.cout_nectar, siege);
        if (StarJ1 <= StarJ2 && ParamsPartie.Arene <= 2 && Menage) return (peut && !CantPlayForNiaise && GetNbUnitsJ2 < 2) || tNect10 >= 2;

        if (!(peut && carte.PotentielCarte >= 15) && tNect10 < ValRand10) return false;
        if (Menage && (CoupesJ1 < 150 && GetNbUnitsJ2 >= 2 || CoupesJ1 < 230 && GetNbUnitsFortesJ2 >= 3)) return false;

        ValRand10 = GameRandom.Between(0.5f, 1.25f);
        return true;
    }

    /// <summary>Against a beginner the bot holds its cards back until the player has more fighters on the field.</summary>
    private bool CantPlayForNiaise => CoupesJ1 switch
    {
        < 150 => GetNbUnitsJ1 <= GetNbUnitsJ2 + 1,
        < 180 => GetNbUnitsJ1 <= GetNbUnitsJ2,
        _ => false,
    };
}
