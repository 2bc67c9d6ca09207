/*
 * Lets the gallery's Review stage its bouts inside a real match and judges them afterwards.
 * ShouldHurt derives from the card what a bout ought to show, Describe names a bout in failure
 * messages, and ShownOnField is compared before and after to find leftovers. Views are enabled
 * before the match starts, because the leftovers sought are things shown on the field.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Params;
using Pellomar.Tests.Game.Rules;

namespace Pellomar.Tests.Game.Looks;

public sealed class ReviewTests : InMatch
{
    [Fact]
    public void Every_fighter_hurts_whom_its_card_says_and_leaves_nothing_behind_however_it_dies()
    {
        ViewFactory.IsEnabled = true;
        using var match = StartMatch();
        var review = new Review(Review.Fighters);
        match.Stage.Add(new SceneObject("review") { review });
        match.Advance(5.9f);
        var before = ShownOnField();

        // Advances a minute at a time and gives up after 60, so a review that never ends fails at
        // the count of bouts below instead of hanging.
        for (var minute = 0; minute < 60 && !review.IsOver; minute++) match.Advance(60);
        match.Advance(13);

        Assert.Equal(3 * Review.Fighters.Count(), review.Bouts.Count);
        Assert.Empty(review.Bouts.Where(laneEnd => laneEnd.Left > 0).Select(Describe).ToList());
        // ShouldHurt may be null, and null equals neither true nor false, so such a bout passes
        // whatever happened. Otherwise the assertion fails just when expectation and Hurt differ.
        Assert.All(review.Bouts, laneEnd => Assert.False(ShouldHurt(laneEnd) == !laneEnd.Hurt, Describe(laneEnd)));
        Assert.Equal(before, ShownOnField());
    }

    private static string Describe(Review.Bout laneEnd) => $"{laneEnd.Fighter.Name}/{laneEnd.Foe}";

    /// <summary>Null where the card does not say: a blast or a power may reach anybody.</summary>
    private static bool? ShouldHurt(Review.Bout laneEnd)
    {
        var card = ModelsFruits.GetFruitByNumAndLvl(laneEnd.Fighter.Num, 1);
        if (card.attaque_degat <= 0 || card.num is FruitNom.Mine or FruitNom.bebeExplo or FruitNom.Supercerise or FruitNom.PapayeSol)
            return null;

        return laneEnd.Foe switch
        {
            Review.Foe.Walker => card.attaque_type is ParamsJeu.AttaqueType.TERRE or ParamsJeu.AttaqueType.LES2,
            Review.Foe.Flyer => card.CanAerien,
            _ => true,
        };
    }

    /// <summary>
    /// Names are sorted, so the order of children does not matter, but duplicates stay: one extra
    /// object with a known name still makes the arrays differ.
    /// </summary>
    private static string[] ShownOnField() =>
    [
        .. new[] { MapController.getParent(Floor.up), MapController.getParent(Floor.bottom), MapController.stParentTousLesFruits }
            .Concat([MapController.Get_transformSpawn(true, Floor.up), MapController.Get_transformSpawn(false, Floor.up)])
            .SelectMany(parent => parent.Children)
            .Where(thing => thing.Active)
            .Select(thing => thing.Name)
            .Order(),
    ];
}
