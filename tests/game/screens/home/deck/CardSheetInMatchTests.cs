/*
 * Plays the cards that are no mushrooms at level 7 and compares what arrives with the rows of
 * their sheet: number of units, life and damage. TargetsOf chooses which dummies to face, Play
 * puts the card on the field and Hits steps the match to collect the dummy's losses. The dummy
 * must stand before the card is played, and Play reads its units from the static list in
 * ControllerCombat.
 */
using System.Globalization;
using Pellomar.Game.Fight;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Tests.Game.Rules;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Tests.Game.Screens.Home.Deck;

/// <summary>What a card's sheet says is what the card does.</summary>
public sealed class CardSheetInMatchTests : OnField
{
    private const int level = 7;

    [Fact]
    public void Every_fighter_comes_with_the_number_the_life_and_the_blow_of_its_sheet()
    {
        LogIn();

        Assert.All(Rules.Cards.Where(rule => !rule.Id.IsMushroom), rule =>
        {
            var card = GetModelFruitByNum(rule.Id.Number, level);
            var sheet = HelperInfosFruits.GetInfosFruit(card, nextLevelFruit: null);
            // A sheet without a life row ends the check for this card alone, as the return leaves
            // the lambda and not the test.
            if (ValueOf(sheet, TypeInfo.point_de_vie) is not { } life) return;

            foreach (var target in TargetsOf(card))
            {
                using var match = StartWithoutTowers();
                var dummy = SpawnDummy(target, mine: false, x: 8.5f);
                var arrived = Play(card);
                Assert.Equal(Enumerable.Repeat(life, ValueOf(sheet, TypeInfo.nombre_unite) ?? 1), arrived.Select(unit => unit.viesync));

                // One unit is left, since blows landing in the same frame would add up to more
                // than the sheet's damage.
                foreach (var other in arrived.Skip(1)) other.DieResync();
                if (card.attaque_type != AttaqueType.TOUR && ValueOf(sheet, TypeInfo.degats) is { } damage)
                    Assert.Contains(damage, Hits(match, dummy));
            }
        });
    }

    private static int? ValueOf(InfoFruit[] sheet, TypeInfo type) =>
        Array.Find(sheet, row => row.Type == type) is { } row ? int.Parse(row.Valeur, CultureInfo.InvariantCulture) : null;

    private static int[] TargetsOf(ModelFruit card) => card.attaque_type switch
    {
        AttaqueType.LES2 => [OnGround, InAir],
        AttaqueType.CIEL => [InAir],
        _ => [OnGround],
    };

    private static List<Abs_IA> Play(ModelFruit card)
    {
        // Far enough for those who cannot shoot up close; but one turns into another on a long walk.
        var place = card.num == FruitNom.Mignon ? 600 : 200;
        ControllerCombat.CreerFruitPlayer(
            card.num, card.temps_spawn, level, fromspell: false, joueur_local: true, IdAction: 1, ChoixJoueur: true, place, Floor.up);
        // Copied into a new list, so later changes to UnitsJ1 leave it as it was.
        return [.. ControllerCombat.UnitsJ1.Where(unit => unit.NumFruit == card.num)];
    }

    /// <summary>What it loses, frame by frame, for a quarter of a minute at most.</summary>
    private static IEnumerable<int> Hits(HeadlessMatch match, Abs_IA dummy)
    {
        for (var end = Time.Now + 15; Time.Now < end;)
        {
            // Losses are taken per frame: a total going from 30 to 80 yields 50, and a frame that
            // heals yields nothing.
            var before = LostLife(dummy);
            match.Stage.Step();
            if (LostLife(dummy) > before) yield return LostLife(dummy) - before;
        }
    }
}
