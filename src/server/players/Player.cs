using System.Text.Json.Serialization;

namespace Pellomar.Server;

/// <summary>A feature's own share of a player's state: a plain class that is stored as JSON, and starts as <c>new()</c>.</summary>
public interface IPlayerPart
{
    /// <summary>Its name in the database.</summary>
    static abstract string Key { get; }
}

/// <summary>A player's record. Change it freely inside a transaction: it is stored at the end.</summary>
public sealed partial class Player
{
    [JsonIgnore]
    public int Id { get; internal set; }

    /// <summary>The id by which other players may know this one.</summary>
    public string PublicId { get; init; } = "";
    public bool IsSuspended { get; set; }
    public int CreatedAt { get; init; }
    public int LastLogin { get; set; }

    /// <summary>Empty until the player has chosen one.</summary>
    public string Name { get; set; } = "";
    public int NameChanges { get; set; }

    /// <summary>The name that other players see.</summary>
    public string DisplayName => Name != "" ? Name : FormattableString.Invariant($"{Languages.Find(Rules, Language)?.Newcomer} {Id}");

    public string Language { get; set; } = "en";

    /// <summary>Two capital letters.</summary>
    public string Country { get; set; } = "";

    /// <summary>Matches won, the lessons included.</summary>
    public int Wins { get; set; }
    public int Xp { get; set; }
    public int Cups { get; set; }
    public int BestCups { get; set; }
    public int Gems { get; set; }
    public int Flowers { get; set; }
    public int Wands { get; set; }
    public int PotsOpened { get; set; }

    /// <summary>0 without one; below 0, barred from clans until that time, negated.</summary>
    public int Clan { get; set; }
    public int VipUntil { get; set; }

    public List<Card> Cards { get; init; } = [];
    public List<Deck> Decks { get; init; } = [];

    /// <summary>From 1.</summary>
    public int ChosenDeck { get; set; } = 1;

    public Deck Deck => Decks[ChosenDeck - 1];

    public int Level => Rules.LevelAt(Xp).Number;

    public int Arena => Rules.ArenaAt(Cups).Number;

    /// <summary>The arena, counted on through the championship's tiers.</summary>
    public int RoadStep => Arena + Rules.TierAt(Cups);

    public bool IsVip => VipUntil > Work.Now;

    internal Work Work { get; set; } = null!;

    private Rules Rules => Work.Rules;

    public T Part<T>() where T : class, IPlayerPart, new() => Work.Players.Part<T>(this);
}
