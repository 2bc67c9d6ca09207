using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Session;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Two weeks on: a higher arena, cards to swap and to upgrade, a new level, and a training match to try the deck.</summary>
public static class CardsChapter
{
    public static void Play(Newcomer user)
    {
        user.ComesBack(after: TimeSpan.FromDays(14), meanwhile: () => user.Server.Change(GrantTwoWeeks));
        user.Sees("road", after: 9).Clicks(Texts.PotsAndGifts).Sees<GestionFicheArene>("arena");
        user.Clicks($"{TypePot.GOLDEN_POT}").Sees("arena-pot").Taps().Closes().Clicks("close-road").Settles();

        user.GoesTo(AbsPageHomeSprite.Deck).Sees("deck");
        Upgrade(user);
        Swap(user);
        user.Clicks(Texts.Mushrooms).Scrolls(5).Sees("mushrooms").Clicks(Texts.Fruit);
        user.Scrolls(100).Sees("cards-to-find").Scrolls(-100);

        user.Clicks("training").WaitsFor(() => Newcomer.IsInMatch).Waits(5);
        user.Fights(until: () => MultiplayerEventsManager.TempEcoule > 40).Sees("training", after: 2.5f);
        user.Fights().Clicks(Texts.Continue).LeavesTheField("training-result").Settles();
    }

    /// <summary>Granted, not played: some sixty matches. The next upgrade, that of the pear, brings a level.</summary>
    private static void GrantTwoWeeks(Player player)
    {
        player.AddCups(-player.Cups);
        player.Xp = 0;
        SamplePlayer.InArena(5, player.Name)(player);
        player.Xp = Rules.Default.Levels[player.Level].Xp - 1;
        player.AddCards(CardId.Fighter(FruitNom.Poire), 200);
        player.AddFlowers(5000);
        player.AddGems(600);

        // The home shows the road only for the cups of a match.
        RewardsService.Grant(player, new(Outcome.Won, Cups: -player.AddCups(-100)));
    }

    private static void Upgrade(Newcomer user)
    {
        user.Clicks<CarteDeck>(card => card.modelCarte?.modelFruit?.num == FruitNom.Poire).Sees("card-chosen");
        user.Clicks<Button>(IsOnACard).Sees("card-sheet");
        user.Clicks("upgrade", then: 9).Clicks(Texts.Close);
        user.Sees("level-up", after: 9).Clicks(Texts.Close, then: 2);
    }

    private static void Swap(Newcomer user)
    {
        user.Clicks<CarteDeck>(card => card is { PosInDeck: < 0, modelCarte.a_decouvrir: false }).Clicks(Texts.CardUseButton);
        user.Sees("card-swap", after: 1).Clicks<CarteDeck>(card => card.PosInDeck == 3, then: 1.5f);
    }

    private static bool IsOnACard(Button button) => button.GetAbove<CarteDeck>() is not null;
}
