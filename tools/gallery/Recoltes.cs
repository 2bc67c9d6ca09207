using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Gallery;

/// <summary>Pots, bonuses and seasons that the player has just come by, for the gallery and the tests.</summary>
public static class Recoltes
{
    /// <summary>Flowers, gems, a card that he has, one that is new, a mushroom and a legendary.</summary>
    public static PotContent Complete => new(TypePot.GOLDEN_LEGENDARY_POT, Flowers: 1220, Gems: 12,
    [
        new(CardId.Fighter(1), 24),
        new(Premiere(TypeCarte.RARE, desLArene: 8), 6),
        new(CardId.Mushroom(1), 9),
        new(Premiere(TypeCarte.LEGENDARY, desLArene: 1), 2),
    ]);

    /// <summary>The server gives it, and the client reads it as it reads a reply.</summary>
    public static void Recevoir(PotContent pot)
    {
        TestServer.Current.Change(player => player.Receive(pot));
        TestServer.Current.Refresh();
        var resultat = (JsonMap)Json.Parse(Json.Write(pot.ToJson()))!;
        From_Pots_Ouverture.GenereListeNouveauxFruits([resultat]);
        From_Pots_Ouverture.FromResultatTransaction(resultat);
    }

    public static void Ouvrir(PotContent pot, Action? ensuite = null, bool autoHide = true)
    {
        Recevoir(pot);
        Montrer(ensuite, autoHide);
    }

    /// <summary>Opens the pot that was last received.</summary>
    public static void Montrer(Action? ensuite = null, bool autoHide = true)
    {
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide);
        MenuViewSprite.AnimeOuverturePot.StartAnime(ensuite);
    }

    /// <summary>A match has ended, and the home has shown its cups and flowers.</summary>
    public static void FinirUnMatch(Outcome issue, bool potEnCours)
    {
        TestServer.Current.Change(player =>
        {
            var pots = player.Part<PotShelf>();
            pots.Growing = potEnCours ? TypePot.GOLDEN_POT : TypePot.NONE;
            pots.ReadyAt = potEnCours ? ModelPrincipal.GetTimeStamp() + 3 * 3600 + 30 : 0;
            pots.Ordered = 1;
            player.Wands = 6;
            RewardsService.Grant(player, MatchNumbers.Of(Rules.Shipped)
                .Reward(issue, 1, player.Cups, player.Cups, Rules.Shipped.ArenaAt(player.Cups)));
        });
        TestServer.Current.Refresh();
        ModelRecompenseEnAttente.RecompenseOK();
    }

    /// <summary>The season ends while he has this many cups.</summary>
    public static void FinirLaSaison(int coupes)
    {
        TestServer.Current.Change(player => player.Cups = coupes);
        TestServer.Current.Clock.Advance(TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 1));
        TestServer.Current.Refresh();
    }

    private static CardId Premiere(TypeCarte rarete, int desLArene) =>
        Rules.Shipped.Cards.First(carte => carte.Rarity == rarete && carte.Arena >= desLArene).Id;
}
