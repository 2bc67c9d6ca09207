using System.Security.Cryptography;

namespace Pellomar.Server;

/// <summary>All that a server takes from outside.</summary>
public sealed record ServerOptions
{
    /// <summary>Where it keeps its data; null for a server that lives in memory.</summary>
    public string? Folder { get; init; }

    /// <summary>
    /// The database has a backup beside it, which stands in when it is damaged. Not for a server that may share its folder with another.
    /// </summary>
    public bool KeepsBackup { get; init; } = true;

    public Rules Rules { get; init; } = Rules.Default;

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    public Action<string> Log { get; init; } = _ => { };

    /// <summary>The limits for each peer; null for those in the data files.</summary>
    public LimitNumbers? Limits { get; init; }

    /// <summary>Without it there are no online matches.</summary>
    public StartReferee? StartReferee { get; init; }

    /// <summary>The server takes the receipts of the play-money store: everything with a price in money is free.</summary>
    public bool HasFreeStore { get; init; }

    /// <summary>
    /// Whether the pages that hold no secret are served without encryption, too, on the same port: for a certificate that browsers warn of.
    /// </summary>
    public bool HasPlainPages { get; init; }

    /// <summary>Where referees listen.</summary>
    public string RefereeAddress { get; init; } = "127.0.0.1";

    /// <summary>Each referee takes the first of these ports that is free; null for any port.</summary>
    public PortRange? RefereePorts { get; init; }

    /// <summary>Fixes the draws of the game: pots, decks, opponents. Passwords and sessions never come from it.</summary>
    public int Seed { get; init; } = RandomNumberGenerator.GetInt32(int.MaxValue);
}
