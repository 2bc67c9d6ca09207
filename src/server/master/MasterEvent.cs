using System.Globalization;

namespace Pellomar.Server;

/// <summary>What a player has sent to the master. The connection tells who it is from, whatever the event claims.</summary>
public sealed record MasterEvent(Player Sender, Work Work, string Name, string Text)
{
    /// <summary>Null when the text is not a JSON object.</summary>
    public JsonMap? Data { get; } = Json.TryParse(Text) as JsonMap;

    /// <summary>Anything that is not a number reads as -1, which names nothing: each handler has its refusal for that.</summary>
    public int Int(string name, int missing = 0) => Data.GetValue(name) is { } value ? Number(value) : missing;

    /// <inheritdoc cref="Int"/>
    public List<int> Ints(string name) => Data.GetList(name)?.ConvertAll(Number) ?? [];

    /// <inheritdoc cref="Master.Send(Work, int, string, JsonMap)"/>
    public void Reply(string name, JsonMap data) => Work.Core.Get<Master>().Send(Work, Sender.Id, name, data);

    private static int Number(object? value) => value switch
    {
        long number and >= int.MinValue and <= int.MaxValue => (int)number,
        string text when int.TryParse(text, CultureInfo.InvariantCulture, out var number) => number,
        _ => -1,
    };
}
