using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pellomar.Common;

/// <summary>
/// What a server and the referee of one match say to each other, one JSON object a line, over the referee's standard input and output.
/// The server gives a <see cref="RefereeOrder"/> and hears <see cref="RefereeReady"/>; at the end it hears <see cref="RefereeResult"/>
/// and answers with <see cref="RefereeRewards"/>.
/// </summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "line")]
[JsonDerivedType(typeof(RefereeOrder), "order")]
[JsonDerivedType(typeof(RefereeReady), "ready")]
[JsonDerivedType(typeof(RefereeSeated), "seated")]
[JsonDerivedType(typeof(RefereeStarted), "started")]
[JsonDerivedType(typeof(RefereeResult), "result")]
[JsonDerivedType(typeof(RefereeRewards), "rewards")]
[JsonDerivedType(typeof(RefereeStep), "step")]
[JsonDerivedType(typeof(RefereeStepped), "stepped")]
public abstract record RefereeLine
{
    /// <summary>Null for whatever is not one of these lines.</summary>
    public static RefereeLine? Parse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonSerializer.Deserialize<RefereeLine>(text);
        }
        catch (Exception error) when (error is JsonException or NotSupportedException)
        {
            return null;
        }
    }

    public string ToLine() => JsonSerializer.Serialize(this);
}

/// <summary>The match to run.</summary>
/// <param name="SetUp">The players' "data_partie", as JSON: the host first; a bot is always the guest.</param>
/// <param name="Tickets">What each person shows to get into the match: the host's, then the guest's unless that is a bot.</param>
public sealed record RefereeOrder(string SetUp, IReadOnlyList<string> Tickets) : RefereeLine
{
    public TypeDePartie Kind { get; init; } = TypeDePartie.normal;

    /// <summary>The rules in the shape of a reply's "param", as JSON; without them, those that come with the game.</summary>
    public string? Rules { get; init; }

    /// <summary>The versions of the rules, for the head of the archive.</summary>
    public int VersionFruits { get; init; }
    public int VersionCombat { get; init; }

    public int Seed { get; init; } = 1;

    /// <summary>Where to listen.</summary>
    public string Address { get; init; } = "127.0.0.1";

    /// <summary>0 for any free one.</summary>
    public int Port { get; init; }

    /// <summary>How many ports the referee may try, from <see cref="Port"/> on.</summary>
    public int Ports { get; init; } = 1;

    /// <summary>Of each player: one who sends more is disconnected.</summary>
    public int MessagesPerSecond { get; init; } = int.MaxValue;

    /// <summary>The start of a clock that only <see cref="RefereeStep"/> moves, in unix seconds; null for the real clock.</summary>
    public double? SteppedFrom { get; init; }
}

/// <summary>Players can connect.</summary>
public sealed record RefereeReady(int Port) : RefereeLine;

/// <summary>One of the people has got into the match, for the first time.</summary>
public sealed record RefereeSeated(bool Host) : RefereeLine;

/// <summary>The match begins at that unix second: everybody is ready, or has been waited for long enough.</summary>
public sealed record RefereeStarted(int At) : RefereeLine;

/// <summary>How the match has ended, said once. A referee that ends without it has decided nothing, as when no player came.</summary>
/// <param name="Status">1 when the host has won, -1 when the guest has, else 0.</param>
/// <param name="Archive">The replay.</param>
public sealed record RefereeResult(int Status, int HostStars, int GuestStars, byte[] Archive) : RefereeLine
{
    /// <summary>How many frames the referee ran, and how many of them began more than a frame late.</summary>
    public int Frames { get; init; }
    public int LateFrames { get; init; }
}

/// <summary>The players' rewards, the last thing that they are told.</summary>
/// <param name="Json">{"recompense":[host, guest]}</param>
public sealed record RefereeRewards(string Json) : RefereeLine;

/// <summary>Moves the clock of a stepped referee to that unix second; it answers with <see cref="RefereeStepped"/>.</summary>
public sealed record RefereeStep(double Until) : RefereeLine;

/// <summary>Everything up to the time that was asked for has happened, and has been sent.</summary>
public sealed record RefereeStepped : RefereeLine;
