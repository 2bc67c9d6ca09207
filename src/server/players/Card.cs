namespace Pellomar.Server;

/// <summary>Fighters and mushrooms are numbered apart.</summary>
public readonly record struct CardId(int Number, bool IsMushroom)
{
    /// <summary>Its kind, as the client names it.</summary>
    public string Kind => IsMushroom ? "champignon" : "fruit";

    public static CardId Fighter(int number) => new(number, IsMushroom: false);

    public static CardId Mushroom(int number) => new(number, IsMushroom: true);
}

/// <summary>A card that a player owns.</summary>
/// <param name="Copies">Those not yet spent on an upgrade.</param>
public sealed record Card(CardId Id, int Level, int Copies);

/// <summary>Card numbers by slot.</summary>
public sealed record Deck(int[] Fighters, int[] Mushrooms)
{
    public Deck Copy() => new([.. Fighters], [.. Mushrooms]);
}
