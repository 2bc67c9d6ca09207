namespace Pellomar.Server;

public sealed record Donation(int Giver, string Name, int Copies, int At);

public sealed record CardRequest(CardId Card, int Asked, List<Donation> Gifts)
{
    public int Missing => Asked - Gifts.Sum(gift => gift.Copies);

    public int GivenBy(int giver) => Gifts.Find(gift => gift.Giver == giver)?.Copies ?? 0;

    public static string KindOf(CardId card) => card.IsMushroom ? "champi" : "fruit";

    /// <summary>Each giver has one entry, in which the copies add up.</summary>
    public static void Add(List<Donation> gifts, Donation gift)
    {
        var place = gifts.FindIndex(earlier => earlier.Giver == gift.Giver);
        if (place < 0) gifts.Add(gift);
        else gifts[place] = gift with { Copies = gifts[place].Copies + gift.Copies };
    }

    public JsonMap ToJson() => new()
    {
        ["no_carte"] = Card.Number,
        ["type_carte"] = KindOf(Card),
        ["quantite_demande"] = Asked,
        ["quantite_recu"] = Asked - Missing,
        ["info_club_dons"] = new JsonList(Gifts.Select(gift => new JsonMap
        {
            ["no_offreur"] = gift.Giver,
            ["nom_offreur"] = gift.Name,
            ["quantite"] = gift.Copies,
            ["heure_don"] = gift.At,
        })),
    };
}

/// <summary>An entry of a clan's chat. A request or a duel keeps its entry through all that becomes of it.</summary>
public sealed class ChatItem
{
    public required int Id { get; init; }
    public required int At { get; init; }
    public required TypeDeMessage Kind { get; set; }
    public required int Author { get; init; }
    public required string AuthorName { get; init; }
    public string Text { get; set; } = "";

    /// <summary>The second player in it: who was expelled or promoted, who answered a request, who took up a duel.</summary>
    public int Other { get; set; }
    public string OtherName { get; set; } = "";
    public CardRequest? Request { get; set; }

    /// <summary>The duel or the shared replay, as JSON: the client's "info_duel".</summary>
    public string? Duel { get; set; }

    /// <summary>When it leaves the chat at the latest.</summary>
    public int? Until { get; set; }

    /// <summary>When a bot answers it.</summary>
    public int? BotsTurn { get; set; }

    /// <summary>Somebody still waits for an answer or for an opponent, or plays.</summary>
    public bool IsOpen => Kind is TypeDeMessage.demande_a_rejoindre or TypeDeMessage.demande_fruit
        or TypeDeMessage.demande_duel or TypeDeMessage.accepte_duel or TypeDeMessage.commence_duel;

    public JsonMap ToJson() => new()
    {
        ["ID_chat_event"] = Id,
        ["no_chat_event"] = Id,
        ["heure_message"] = At,
        ["type_message"] = $"{Kind}",
        ["no_auteur"] = Author,
        ["nom_auteur"] = AuthorName,
        ["texte_auteur"] = Text,
        ["no_lecteur"] = Other,
        ["nom_lecteur"] = OtherName,
        ["info_demande"] = Request?.ToJson(),
        ["info_duel"] = Json.TryParse(Duel),
    };
}
