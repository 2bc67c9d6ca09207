namespace Pellomar.Server;

/// <summary>
/// How a clan action ends: with the details of its answer, or refused. Nothing undoes a refused action: check, then change.
/// </summary>
public readonly record struct ClanResult(JsonMap? Room, ClanRefusal Refusal)
{
    public static ClanResult Done => new JsonMap();

    public static implicit operator ClanResult(JsonMap room) => new(room, default);

    public static implicit operator ClanResult(ClanRefusal refusal) => new(null, refusal);

    /// <param name="wait">Seconds.</param>
    public static ClanResult Status(string status, int wait = 0) => new JsonMap { ["status"] = status, ["attente"] = wait };

    public JsonMap ToJson() => Room is null
        ? new() { ["status"] = new JsonMap { ["id"] = (int)Refusal, ["message"] = $"{Refusal}" } }
        : new() { ["status"] = "OK", [ClanEvents.Room] = Room };
}
