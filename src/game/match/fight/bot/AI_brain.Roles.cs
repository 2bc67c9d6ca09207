/*
 * Sorts cards into roles by number and holds nothing that changes. The role picks the reckoning:
 * Cerveau.Calculer switches on whoAmI and sends each card to the method that finds its worth,
 * place and floor. GetBestCarte asks for the role too, because a Ninja keeps its exact place. A
 * new role therefore needs an arm here and one in Calculer, or its cards are judged as attackers.
 */
namespace Pellomar.Game.Match.Fight;

/// <summary>What every bot knows of the fighters, and how it shows its feelings. A <see cref="Cerveau"/> plays the cards.</summary>
public static partial class AI_brain
{
    /// <summary>What a fighter is good for, as the bot sees it.</summary>
    public enum type_Unite
    {
        none,
        Attaquant,
        Tank,
        Soigneur,
        Invocateur,
        Pampi,
        CactusAerien,
        Ninja,
        Tornade,
        Buche,
        Melon,
        Bombe,
        Slip,
        Back,
        Shaman,
        poly,
        multiples,
        Contrattak,
        ToLoad,
    }

    /// <summary>
    /// A number that no arm names becomes Attaquant, so a new card is judged as a plain attacker
    /// until it is listed. The value none is not returned here. Poire, for example, gives Tank and
    /// so reaches CalculTank.
    /// </summary>
    public static type_Unite whoAmI(int num) => num switch
    {
        FruitNom.Poire or FruitNom.Manguesol or FruitNom.Grombsteque or FruitNom.NoixdeCoco or FruitNom.Ananas
            or FruitNom.FiguedeBarbarievolante =>
            type_Unite.Tank,
        FruitNom.Myrtille or FruitNom.MyrtilleAnge => type_Unite.Soigneur,
        FruitNom.Mamanraisin or FruitNom.Framboisesexy or FruitNom.Papacassis or FruitNom.PommeverteZeus or FruitNom.Poirecosmonaute =>
            type_Unite.Invocateur,
        FruitNom.PamplemousseShadock => type_Unite.Pampi,
        FruitNom.CactusChasseur or FruitNom.Cactushelico or FruitNom.Cactusbombardier => type_Unite.CactusAerien,
        FruitNom.PruneNinjasol or FruitNom.PruneNinjaAir => type_Unite.Ninja,
        FruitNom.CactusTornade => type_Unite.Tornade,
        FruitNom.Cactusbowling => type_Unite.Buche,
        FruitNom.Melongolfiere => type_Unite.Melon,
        FruitNom.Pommerougebombe => type_Unite.Bombe,
        FruitNom.BananeSlip => type_Unite.Slip,
        FruitNom.PapayeSol or FruitNom.PapayeCiel => type_Unite.Back,
        FruitNom.ShamanVortex => type_Unite.Shaman,
        FruitNom.Polymorphe => type_Unite.poly,
        FruitNom.Raisinstrois or FruitNom.Cassiscinq or FruitNom.raisindz or FruitNom.cassisdz => type_Unite.multiples,
        FruitNom.Carottemortier or FruitNom.Pechecerfvolant or FruitNom.Pechedeltaplane or FruitNom.TRIPLEpechedeltaplane =>
            type_Unite.Contrattak,
        FruitNom.Mignon => type_Unite.ToLoad,
        _ => type_Unite.Attaquant,
    };
}
