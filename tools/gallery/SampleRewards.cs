using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Gallery;

/// <summary>Pots, bonuses and seasons that the player has just come by, for the gallery and the tests.</summary>
public static class SampleRewards
{
    /// <summary>Flowers, gems, a card that the player has, one that is new, a mushroom and a legendary.</summary>
    public static PotContent FullPot => new(TypePot.GOLDEN_LEGENDARY_POT, Flowers: 1220, Gems: 12,
    [
        new(CardId.Fighter(1), 24),
        new(FirstCard(TypeCarte.RARE, fromArena: 8), 6),
        new(CardId.Mushroom(1), 9),
        new(FirstCard(TypeCarte.LEGENDARY, fromArena: 1), 2),
    ]);

    /// <summary>Gives the player a pot on the server, and has the client read it as from a reply.</summary>
    public static void Receive(PotContent pot)
    {
        TestServer.Current.Change(player => player.Receive(pot));
        TestServer.Current.Refresh();
        var result = (JsonMap)Json.Parse(Json.Write(pot.ToJson()))!;
        From_Pots_Ouverture.GenereListeNouveauxFruits([result]);
        From_Pots_Ouverture.FromResultatTransaction(result);
    }

    public static void Open(PotContent pot, Action? then = null, bool autoHide = true)
    {
        Receive(pot);
        Show(then, autoHide);
    }

    /// <summary>Opens the pot that was last received.</summary>
    public static void Show(Action? then = null, bool autoHide = true)
    {
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide);
        MenuViewSprite.AnimeOuverturePot.StartAnime(then);
    }

    /// <summary>A match has ended, and the home has shown its cups and flowers.</summary>
    public static void EndMatch(Outcome outcome, bool potGrowing)
    {
        TestServer.Current.Change(player =>
        {
            var pots = player.Part<PotsState>();
            pots.Growing = potGrowing ? TypePot.GOLDEN_POT : TypePot.NONE;
            pots.ReadyAt = potGrowing ? ModelPrincipal.GetTimeStamp() + 3 * 3600 + 30 : 0;
            pots.Ordered = 1;
            player.Wands = 6;
            RewardsService.Grant(player, MatchNumbers.Of(Rules.Default)
                .Reward(outcome, 1, player.Cups, player.Cups, Rules.Default.ArenaAt(player.Cups)));
        });
        TestServer.Current.Refresh();
        ModelRecompenseEnAttente.RecompenseOK();
    }

    /// <summary>The season ends while the player has this many cups.</summary>
    public static void EndSeason(int cups)
    {
        TestServer.Current.Change(player => player.Cups = cups);
        TestServer.Current.Clock.Advance(TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 1));
        TestServer.Current.Refresh();
    }

    private static CardId FirstCard(TypeCarte rarity, int fromArena) =>
        Rules.Default.Cards.First(card => card.Rarity == rarity && card.Arena >= fromArena).Id;
}
