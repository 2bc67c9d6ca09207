/*
 * Calls computations of the match display directly, without a stage or a match: the order of cards
 * in a replay, the meaning of a swipe and the dots of a range guide.
 */
using Pellomar.Game.Match.Hud;
using static Pellomar.Game.Match.Hud.GestionEmotes;

namespace Pellomar.Tests.Game.Match;

/// <summary>What the display of a match computes.</summary>
public sealed class AffichageTests
{
    /// <summary>
    /// The shown array is changed in place. When 2 leaves the hand and 5 comes, 5 takes the place
    /// of 2 and the others stay; a mere change of order moves nothing, and a hand with 1 twice
    /// brings no new card, so 2 stays shown.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 0, 0 }, new[] { 1, 2, 3, 4 }, new[] { 1, 2, 3, 4 })]
    [InlineData(new[] { 1, 2, 3, 4 }, new[] { 1, 3, 4, 5 }, new[] { 1, 5, 3, 4 })]
    [InlineData(new[] { 1, 2, 3, 4 }, new[] { 4, 3, 2, 1 }, new[] { 1, 2, 3, 4 })]
    [InlineData(new[] { 1, 2, 3, 4 }, new[] { 1, 1, 3, 4 }, new[] { 1, 2, 3, 4 })]
    public void In_a_replay_a_card_keeps_its_place_while_it_is_in_the_hand(int[] montrees, int[] main, int[] apres)
    {
        StackReplay.UpdateStacksReplays(montrees, main);

        Assert.Equal(apres, montrees);
    }

    /// <summary>
    /// A sideways move counts from 25, not at 24, and goes before a downward one: 60 by -65 turns
    /// back instead of closing. Upward moves do nothing.
    /// </summary>
    [Theory]
    [InlineData(24, 0, Geste.Aucun)]
    [InlineData(-25, 0, Geste.Suivante)]
    [InlineData(60, -65, Geste.Precedente)]
    [InlineData(10, -30, Geste.Fermer)]
    [InlineData(10, 80, Geste.Aucun)]
    public void Swipes_turn_the_pages_of_emotes_or_close_them(float x, float y, Geste geste) => Assert.Equal(geste, Lire(new(x, y)));

    [Fact]
    public void The_dotted_way_of_a_whirl_goes_to_the_end_of_one_floor_and_on_along_the_other()
    {
        var traits = GuideDePortee.Pointilles((Floor.bottom, 10), (Floor.up, 4), rayon: 1).ToList();

        Assert.Equal([Floor.bottom, Floor.bottom, Floor.up, Floor.up], traits.Select(trait => trait.Voie));
        // On the lower floor the dots lie beyond the start at 10 and before 14; on the upper one
        // they stop a radius short of the target, 4 - 1 = 3.
        Assert.All(traits, trait => Assert.True(trait.Voie == Floor.bottom ? trait.X is > 10 and < 14 : trait.X < 3));
    }
}
