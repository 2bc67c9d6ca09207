namespace Pellomar.Server;

/// <summary>The matches that the client plays by itself: training and the lessons.</summary>
public sealed class MatchService : Feature
{
    private const int maxStars = 3;

    protected override void Map(Routes routes)
    {
        routes.Map(Service.LocalMatch, "debut", Begin);
        routes.Map(Service.LocalMatch, "fin", End);
    }

    private static JsonMap Begin(Request request)
    {
        var player = request.Player;
        var answer = new JsonMap
        {
            ["data_partie"] = request.Form.Text("type_de_partie") switch
            {
                "entrainement" => MatchSetup.AgainstBot(MatchSetup.Seat(player), MatchSetup.Bot(player, player.Arena)),
                "tutoriel" => BeginLesson(request),
                _ => throw Refusal.BadField("type_de_partie"),
            },
        };
        if (request.Rules.NewerThan(request.Form) is { Count: > 0 } sections) answer["param"] = sections;
        return answer;
    }

    // A lesson's script counts on the first deck, in its order.
    private static JsonMap BeginLesson(Request request)
    {
        var player = request.Player;
        player.Part<LessonUnderWay>().Number = player.Wins;
        var seat = MatchSetup.Seat(player, request.Rules.Numbers<NewPlayer>("new_player").Deck);
        seat.Remove("renforts");
        return MatchSetup.AgainstBot(seat, request.Rules.Bots[0]);
    }

    // Nobody has watched that match: it pays only for a lesson that the player is due and has begun.
    private static JsonMap End(Request request)
    {
        if (request.Form.Text("type_de_partie") != "tutoriel") throw Refusal.BadField("type_de_partie");
        if (request.Form.Ints("etoiles") is not [>= 0 and <= maxStars and var stars, _]) throw Refusal.BadField("etoiles");

        var player = request.Player;
        var lesson = request.Rules.Numbers<Lesson[]>("lessons").ElementAtOrDefault(player.Wins);
        var reward = new MatchReward(Outcome.Won, Stars: stars);
        if (lesson is not null && player.Part<LessonUnderWay>().Number == player.Wins)
        {
            reward = RewardsService.Grant(player, reward with { Cups = lesson.Cups, Flowers = lesson.Flowers, Wands = lesson.Wands });
            request.Report(lesson.Event);
        }

        return new() { ["recompense"] = new JsonList { reward.ToJson(), new MatchReward(Outcome.Lost).ToJson() } };
    }

    // Together their cups must reach the second arena: the home leads every newcomer there after the first upgrade.
    internal sealed record Lesson(int Cups, int Flowers, int Wands, string Event);

    private sealed class LessonUnderWay : IPlayerPart
    {
        public static string Key => "lesson";

        /// <summary>From 0.</summary>
        public int? Number { get; set; }
    }
}
