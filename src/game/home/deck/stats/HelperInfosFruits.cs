/*
 * Assembles the rows of a card from the same model at three levels: the current one, the friendly
 * one and, if given, the next. Niveaux carries the three, and each row is described by a selector
 * that is applied to them. GetInfosFruit goes from attack to body, arrival, power and
 * transformation; GetInfosChampi puts the recharge before the power. GetTransformation calls
 * GetInfosFruit again for the fighter named in a row, and its flags keep the power rows out of
 * that inner call.
 */
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Home.Deck;

/// <summary>The rows of numbers of any card at any level.</summary>
public static partial class HelperInfosFruits
{
    /// <param name="nextLevelFruit">Without it no row has a gain.</param>
    /// <param name="invocation">It is called by another.</param>
    /// <param name="transformation">It is what another turns into.</param>
    public static InfoFruit[] GetInfosFruit(
        ModelFruit fruit, ModelFruit? nextLevelFruit, bool invocation = false, bool transformation = false)
    {
        var unite = new Niveaux<ModelFruit>(fruit, GetModelFruitByNum(fruit.num, GetNivAmical()), nextLevelFruit);
        var pouvoir = unite.Part<ParamPouvoir>(m => m.pouvoir);
        // Numbers in this range are described by their power alone, without attack or body rows.
        // The test relies on the numbers being contiguous, and a missing power gives an empty
        // card.
        if (fruit.num is >= FruitNom.CactusTornade and <= FruitNom.Cactusbombardier) return pouvoir is null ? [] : LignesDeCarte(pouvoir);

        List<InfoFruit> lignes = [];
        if (invocation || transformation) lignes.Add(InfoFruit.Fixe(TypeInfo.titre, fruit.nomInvoc));
        if (fruit.attaque_degat != 0) lignes.AddRange(Coups(unite));
        lignes.AddRange(Corps(unite));
        if (!invocation) lignes.AddRange(Arrivee(unite));
        // Leaving the power out of tooltips also ends the recursion through powers that summon or
        // transform.
        if (!invocation && !transformation && pouvoir is not null) lignes.AddRange(PouvoirDeFruit(unite, pouvoir));
        if (Devient(fruit.num) is { } cible)
            lignes.Add(GetTransformation(TypeInfo.transformation, cible, fruit.Level, nextLevelFruit?.Level));
        return [.. lignes];
    }

    /// <param name="nextLevelChampi">Without it no row has a gain.</param>
    public static InfoFruit[] GetInfosChampi(ModelPouvoirCarte champi, ModelPouvoirCarte? nextLevelChampi)
    {
        var carte = new Niveaux<ModelPouvoirCarte>(champi, GetModelPouvoirCarteByNum(champi.num, GetNivAmical())!, nextLevelChampi);
        return
        [
            carte.Ligne(TypeInfo.reactivation_champi, c => c.tRecharge, Mesure.Attente),
            .. LignesDeCarte(carte.Part<ParamPouvoir>(c => c.paramPouvoir)!),
        ];
    }

    /// <summary>
    /// Expects a damage other than zero, which the caller checks. A negative one means healing: -40
    /// is shown as 40 under the healing labels. The rows end early for fighters without a rhythm of
    /// attack.
    /// </summary>
    private static IEnumerable<InfoFruit> Coups(Niveaux<ModelFruit> unite)
    {
        var fruit = unite.Actuel;
        var soigne = fruit.attaque_degat < 0;
        yield return unite.Ligne(soigne ? TypeInfo.soin : TypeInfo.degats, Force, Mesure.Points);

        if (fruit.attaque_zone > 0)
            yield return unite.Mots(soigne ? TypeInfo.soin_zone : TypeInfo.degats_zone, m => GetZoneDegat(m.attaque_zone));
        // Also protects ParSeconde, which divides by this value.
        if (fruit.attaque_fequence <= 0 || fruit.num == FruitNom.bebeExplo) yield break;

        yield return unite.Ligne(soigne ? TypeInfo.vitesse_soin : TypeInfo.vitesse_attaque, m => m.attaque_fequence, Mesure.Cadence);
        if (fruit.num == FruitNom.TRIPLEpechedeltaplane) yield break;

        var parSeconde = unite.Mots(soigne ? TypeInfo.soins_par_secondes : TypeInfo.degat_par_secondes, m => Typo.Nombre(ParSeconde(m)));
        yield return unite.Suivant is { } suivant && (suivant.attaque_fequence > fruit.attaque_fequence || Force(suivant) > Force(fruit))
            ? parSeconde with { ValeurUpgrade = $"+{Typo.Nombre(ParSeconde(suivant) - ParSeconde(fruit))}" }
            : parSeconde;

        static float Force(ModelFruit m) => Math.Abs(m.attaque_degat);

        // The value divided by is the time between two hits, and the result is cut to a whole
        // number: 100 every 1.5 seconds gives 66. A gain is the difference of two such results, so
        // with 110 at the next level it is 73 - 66 = 7, and the sum matches what that level will
        // show.
        static int ParSeconde(ModelFruit m) => (int)(Force(m) / m.attaque_fequence);
    }

    private static IEnumerable<InfoFruit> Corps(Niveaux<ModelFruit> unite)
    {
        const int porteeMoyenne = 2;
        var fruit = unite.Actuel;
        yield return unite.Ligne(TypeInfo.point_de_vie, m => m.vie, Mesure.Points);

        // A fighter that does not attack has neither target nor reach.
        if (fruit.attaque_type != AttaqueType.NON)
        {
            yield return unite.Mots(TypeInfo.ciblage, m => GetCiblage(m.attaque_type));

            // Given as a fixed word with a forced size, so this reach does not follow
            // attaque_distance and has no gain.
            if (fruit.num == FruitNom.BananeSlip) yield return InfoFruit.Fixe(TypeInfo.portee, GetPortee(0, force: porteeMoyenne));
            else if (fruit.num != FruitNom.bebeExplo) yield return unite.Ligne(TypeInfo.portee, m => m.attaque_distance, Mesure.Portee);
        }

        if (fruit.vitesse > 0) yield return unite.Ligne(TypeInfo.vitesse_deplacement, m => m.vitesse, Mesure.Vitesse);
    }

    private static IEnumerable<InfoFruit> Arrivee(Niveaux<ModelFruit> unite)
    {
        // The field counts the companions, so 2 is shown as 3 units. A fighter that comes alone
        // has 0 and gets no row.
        if (unite.Actuel.quantite_spawn > 0) yield return unite.Ligne(TypeInfo.nombre_unite, m => m.quantite_spawn + 1, Mesure.Points);
        if (unite.Actuel.temps_spawn > 0) yield return unite.Ligne(TypeInfo.spawn_time, m => m.temps_spawn, Mesure.Attente);
    }

    /// <summary>
    /// The pairs must not form a loop: GetTransformation calls GetInfosFruit, which asks here again
    /// for the new fighter and stops only at null.
    /// </summary>
    private static int? Devient(int num) => num switch
    {
        FruitNom.Doublecerisesvolantes => FruitNom.Cerisevolanteseule,
        FruitNom.Supercerise => FruitNom.Superceriseinvo,
        FruitNom.FiguedeBarbarievolante => FruitNom.FiguedeBarbariesol,
        _ => null,
    };

    /// <summary>A row that names another fighter, and has its numbers as a tooltip.</summary>
    private static InfoFruit GetTransformation(TypeInfo type, int no_fruit, int niv, int? nextLvl, bool invocation = false)
    {
        var autre = GetModelFruitByNum(no_fruit, niv);
        // A null level makes the comparison false, so there is no next model and no gain. The same
        // holds when the other fighter's level stays as it is, for example 5 and then 5.
        var suivant = nextLvl > niv ? GetModelFruitByNum(no_fruit, nextLvl.Value) : null;
        // One of the two flags is set in either case, so the tooltip opens with the other
        // fighter's name.
        return InfoFruit.Fixe(type, autre.nomInvoc, GetInfosFruit(autre, suivant, invocation, transformation: !invocation));
    }
}
