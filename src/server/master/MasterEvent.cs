namespace Pellomar.Server;

/// <summary>What a player has sent to the master. It is from him, whatever it claims.</summary>
public sealed record MasterEvent(Player Sender, Work Work, string Name, string Text)
{
    /// <summary>Null when the text is no JSON object.</summary>
    public JsonMap? Data { get; } = Json.TryParse(Text) as JsonMap;

    /// <inheritdoc cref="Master.Send"/>
    public void Reply(string name, JsonMap data) => Work.Core.Get<Master>().Send(Work, Sender.Id, name, data);
}
