/*
 * Builds a card's rows from three versions of it: the level shown, the tournament level and, if
 * given, the next one. Levels holds them together, and a row function reads the same field from
 * each. GetInfosFruit joins attack, body, spawn and power rows in the order they are returned,
 * while GetInfosChampi has just the recharge and the power. GetTransformation calls GetInfosFruit
 * again for the tooltip of another fighter, and the two flags limit what that inner call adds.
 */
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Home.Deck;

/// <summary>The rows of numbers of any card at any level.</summary>
public static partial class HelperInfosFruits
{
    /// <param name="nextLevelFruit">Without it no row has a gain.</param>
    /// <param name="invocation">True for a fighter that another one summons.</param>
    /// <param name="transformation">True for what another fighter turns into.</param>
    public static InfoFruit[] GetInfosFruit(
        ModelFruit fruit, ModelFruit? nextLevelFruit, bool invocation = false, bool transformation = false)
    {
        var unit = new Levels<ModelFruit>(fruit, GetModelFruitByNum(fruit.num, GetNivAmical()), nextLevelFruit);
        var power = unit.Part<ParamPouvoir>(m => m.pouvoir);
        // These fighters are described by their power alone, as mushrooms are, so attack and life
        // are skipped, and the title too. The test relies on the FruitNom numbers between the two
        // ends belonging to the same kind.
        if (fruit.num is >= FruitNom.CactusTornade and <= FruitNom.Cactusbombardier) return power is null ? [] : CardRows(power);

        List<InfoFruit> rows = [];
        if (invocation || transformation) rows.Add(InfoFruit.Fixed(TypeInfo.titre, fruit.nomInvoc));
        if (fruit.attaque_degat != 0) rows.AddRange(AttackRows(unit));
        rows.AddRange(BodyRows(unit));
        if (!invocation) rows.AddRange(SpawnRows(unit));
        // Left out inside a tooltip, which also ends the recursion for a power that itself calls
        // GetTransformation.
        if (!invocation && !transformation && power is not null) rows.AddRange(FruitPowerRows(unit, power));
        if (TransformsInto(fruit.num) is { } target)
            rows.Add(GetTransformation(TypeInfo.transformation, target, fruit.Level, nextLevelFruit?.Level));
        return [.. rows];
    }

    /// <param name="nextLevelChampi">Without it no row has a gain.</param>
    public static InfoFruit[] GetInfosChampi(ModelPouvoirCarte champi, ModelPouvoirCarte? nextLevelChampi)
    {
        // The ! expects the mushroom to exist at the tournament level; likewise it must have a
        // paramPouvoir, since CardRows reads its type at once.
        var card = new Levels<ModelPouvoirCarte>(champi, GetModelPouvoirCarteByNum(champi.num, GetNivAmical())!, nextLevelChampi);
        return
        [
            card.Row(TypeInfo.reactivation_champi, c => c.tRecharge, StatFormat.Waiting),
            .. CardRows(card.Part<ParamPouvoir>(c => c.paramPouvoir)!),
        ];
    }

    /// <summary>
    /// Negative damage is healing: the sign picks the row types, and Strength drops it, so -120 is
    /// a soin of 120.
    /// </summary>
    private static IEnumerable<InfoFruit> AttackRows(Levels<ModelFruit> unit)
    {
        var fruit = unit.Current;
        var heals = fruit.attaque_degat < 0;
        yield return unit.Row(heals ? TypeInfo.soin : TypeInfo.degats, Strength, StatFormat.Points);

        if (fruit.attaque_zone > 0)
            yield return unit.TextRow(heals ? TypeInfo.soin_zone : TypeInfo.degats_zone, m => GetZoneDegat(m.attaque_zone));
        // Stopping at 0 keeps PerSecond from dividing by it, as attaque_fequence is the divisor
        // there.
        if (fruit.attaque_fequence <= 0 || fruit.num == FruitNom.bebeExplo) yield break;

        yield return unit.Row(heals ? TypeInfo.vitesse_soin : TypeInfo.vitesse_attaque, m => m.attaque_fequence, StatFormat.Cadence);
        if (fruit.num == FruitNom.TRIPLEpechedeltaplane) yield break;

        var perSecond = unit.TextRow(heals ? TypeInfo.soins_par_secondes : TypeInfo.degat_par_secondes, m => TextPresets.Number(PerSecond(m)));
        // The gain is the difference of the two truncated figures, so value and gain add up to
        // what the next level will show. With 1.5 between blows, strengths of 100 and 110 give 66
        // and 73, hence +7.
        yield return unit.Next is { } next && (next.attaque_fequence > fruit.attaque_fequence || Strength(next) > Strength(fruit))
            ? perSecond with { ValeurUpgrade = $"+{TextPresets.Number(PerSecond(next) - PerSecond(fruit))}" }
            : perSecond;

        static float Strength(ModelFruit m) => Math.Abs(m.attaque_degat);

        static int PerSecond(ModelFruit m) => (int)(Strength(m) / m.attaque_fequence);
    }

    private static IEnumerable<InfoFruit> BodyRows(Levels<ModelFruit> unit)
    {
        const int mediumRange = 2;
        var fruit = unit.Current;
        yield return unit.Row(TypeInfo.point_de_vie, m => m.vie, StatFormat.Points);

        if (fruit.attaque_type != AttaqueType.NON)
        {
            yield return unit.TextRow(TypeInfo.ciblage, m => GetCiblage(m.attaque_type));

            // The forced index 2 gives the word used for ranges from 2 to just under 3.5, whatever
            // attaque_distance says.
            if (fruit.num == FruitNom.BananeSlip) yield return InfoFruit.Fixed(TypeInfo.portee, GetPortee(0, force: mediumRange));
            else if (fruit.num != FruitNom.bebeExplo) yield return unit.Row(TypeInfo.portee, m => m.attaque_distance, StatFormat.Range);
        }

        if (fruit.vitesse > 0) yield return unit.Row(TypeInfo.vitesse_deplacement, m => m.vitesse, StatFormat.Speed);
    }

    private static IEnumerable<InfoFruit> SpawnRows(Levels<ModelFruit> unit)
    {
        // The field counts the companions besides the first fighter: 2 makes a row of 3, and 0
        // makes no row.
        if (unit.Current.quantite_spawn > 0) yield return unit.Row(TypeInfo.nombre_unite, m => m.quantite_spawn + 1, StatFormat.Points);
        if (unit.Current.temps_spawn > 0) yield return unit.Row(TypeInfo.spawn_time, m => m.temps_spawn, StatFormat.Waiting);
    }

    /// <summary>
    /// No target is itself a source here, so a transformation's tooltip does not lead to a further
    /// one.
    /// </summary>
    private static int? TransformsInto(int num) => num switch
    {
        FruitNom.Doublecerisesvolantes => FruitNom.Cerisevolanteseule,
        FruitNom.Supercerise => FruitNom.Superceriseinvo,
        FruitNom.FiguedeBarbarievolante => FruitNom.FiguedeBarbariesol,
        _ => null,
    };

    /// <summary>A row that names another fighter, and has its numbers as a tooltip.</summary>
    private static InfoFruit GetTransformation(TypeInfo type, int no_fruit, int niv, int? nextLvl, bool invocation = false)
    {
        var other = GetModelFruitByNum(no_fruit, niv);
        // A null nextLvl compares as false, so without a next level, or with one that is no
        // higher, the tooltip has no gains.
        var next = nextLvl > niv ? GetModelFruitByNum(no_fruit, nextLvl.Value) : null;
        return InfoFruit.Fixed(type, other.nomInvoc, GetInfosFruit(other, next, invocation, transformation: !invocation));
    }
}
