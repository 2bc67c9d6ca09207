using Pellomar.Trials;

namespace Pellomar.Tests.Game.Rules.Online;

/// <summary>Two players with the same known cards.</summary>
public abstract class InOnlineMatch : FreshModels
{
    /// <summary>The first comes alone, the second in a group of five, and the third is expensive.</summary>
    protected static readonly int[] Deck = [1, 30, 3, 2, 4, 5, 8, 13];

    protected InOnlineMatch() => LogIn();

    protected static RefereeOrder CreateOrder(JsonMap? reinforcements = null, int mushroom = ChampiNom.rage, bool twoPeople = true)
    {
        var profile = new JsonMap(GameData.Read<JsonList>("bots").Cast<JsonMap>().First())
        {
            ["deck"] = new JsonMap { ["fruits"] = Cards(Deck), ["champignons"] = Cards([mushroom, ChampiNom.boostnectar]) },
            ["renforts"] = reinforcements,
        };
        return RefereeOrders.From(profile, profile, twoPeople);

        static JsonList Cards(int[] numbers) => new(numbers.Select(num => new JsonMap { ["num"] = num, ["niv"] = 1 }));
    }
}
