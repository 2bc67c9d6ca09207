using Pellomar.Trials;

namespace Pellomar.Tests.Game.Match.Online;

/// <summary>Two people with the same known cards.</summary>
public abstract class EnLigne : Modeles
{
    /// <summary>The first comes alone, the second in a group of five, and the third is expensive.</summary>
    protected static readonly int[] Deck = [1, 30, 3, 2, 4, 5, 8, 13];

    protected EnLigne() => Connecter();

    protected static RefereeOrder Ordre(JsonMap? renforts = null, int champi = ChampiNom.rage)
    {
        var profil = new JsonMap(Donnees.Lire<JsonList>("bots").Cast<JsonMap>().First())
        {
            ["deck"] = new JsonMap { ["fruits"] = Cartes(Deck), ["champignons"] = Cartes([champi, ChampiNom.boostnectar]) },
            ["renforts"] = renforts,
        };
        return RefereeOrders.From(profil, profil, twoPeople: true);

        static JsonList Cartes(int[] nums) => new(nums.Select(num => new JsonMap { ["num"] = num, ["niv"] = 1 }));
    }
}
