namespace Pellomar.Server;

/// <summary>The pots that wait at a player's home. Times are unix seconds.</summary>
public sealed class PotShelf : IPlayerPart
{
    public static string Key => "pots";

    public int FreePotAt { get; set; }
    public int Stars { get; set; }
    public int StarPotAt { get; set; }

    /// <summary>The first one is a gift, and ready.</summary>
    public TypePot Growing { get; set; } = TypePot.FREE_POT;
    public int ReadyAt { get; set; }
    public int SpeedUps { get; set; }
    public TypePot Next { get; set; } = TypePot.EARTHEN_POT;
}

/// <summary>Tells the client of its pots.</summary>
public sealed class PotsService : Feature
{
    // Always whole: the client empties the slot of a pot that is not named.
    public override void Describe(Request request, JsonMap block)
    {
        var shelf = request.Player.Part<PotShelf>();
        var numbers = request.Rules.Numbers<Numbers>("pots");
        block["data_pot"] = new JsonMap
        {
            ["pot_bonus"] = shelf.FreePotAt,
            ["pot_etoile"] = new JsonMap { ["etoile"] = shelf.Stars, ["heure_next"] = shelf.StarPotAt },
            ["pot_magique_type"] = (int)shelf.Growing,
            ["pot_magique_echeance"] = shelf.ReadyAt,
            ["pot_magique_clicks"] = shelf.SpeedUps,
            ["pot_magique_type_next"] = (int)shelf.Next,
            ["cout_next"] = numbers.WandsPerStep,
            ["reduc_next"] = numbers.PercentKept,
        };
    }

    private sealed record Numbers(int WandsPerStep, int PercentKept);
}
