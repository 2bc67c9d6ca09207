using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>One message between the player and the game's support.</summary>
/// <param name="lu">From the support, and read.</param>
/// <param name="moi">Written by the player.</param>
public sealed record Message(int no_message, string? sujet, string? message, int heure_expedition, bool lu, bool moi, int note)
{
    public static Message FromDictionary(JsonMap data)
    {
        var state = data.GetString("etat");
        return new(
            data.GetInt("no_message"), data.GetString("sujet"), data.GetString("message"), data.GetInt("heure_expedition"),
            state == "POUR_CLIENT_lu", state == "POUR_AGENT", data.GetInt("note"));
    }
}

public static class Messagerie
{
    public static List<Message> Messages { get; } = [];

    public static void FromList(JsonList? messages)
    {
        if (messages is not null) Messages.ReplaceWith(messages.OfType<JsonMap>().Select(Message.FromDictionary));
    }

    public static void Forget() => Messages.Clear();
}
