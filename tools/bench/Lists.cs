/*
 * Shows whether a frame gets slower when the list being scrolled gets longer. Ranks and Chat each
 * open a sample screen on a new stage, fill it with the wanted number of entries, let it settle
 * and hand its scroll area to Scroll, which times every frame. Ratios divides the long list's
 * frames by the short one's, frame by frame, and keeps the kind with the higher median.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Bench;

/// <summary>A long list that is being scrolled, beside a short one.</summary>
internal static class Lists
{
    private const int frames = 240, framesEachWay = 60;

    /// <summary>The worse of the rankings and the clan's chat.</summary>
    public static List<double> Ratios(Ground ground) => new[]
    {
        Ground.Ratios(Ranks(ground, 500), Ranks(ground, 20)),
        Ground.Ratios(Chat(ground, 200), Chat(ground, 20)),
    }.MaxBy(Ground.Median)!;

    private static List<double> Chat(Ground ground, int count)
    {
        using var stage = new Stage();
        stage.Add(SampleHome.Page(AbsPageHomeSprite.Clan, before: () => OtherPlayers.LivelyClan(weekend: false)));
        stage.Advance(1);
        JsonList messages = [.. Enumerable.Range(1000, count).Select(k => new JsonMap
        {
            ["ID_chat_event"] = k,
            ["type_message"] = "simple_texte",
            ["nom_auteur"] = $"Player {k}",
            ["texte_auteur"] = $"Message {k}: who has a pear to spare?",
            ["heure_message"] = ModelPrincipal.GetTimeStamp() - 600,
        })];
        // The messages arrive as a room event would, once the clan page is already on the stage.
        ModelInfoClub.FromSocketEvent(new()
        {
            [ClanEvents.Room] = new JsonMap { ["info_club"] = new JsonMap { ["info_club_chat"] = messages } },
        });
        stage.Advance(3);
        return Scroll(ground, stage, HomeClanSprite.instance!.Content.GetBelow<GestionItemsChat>()!);
    }

    private static List<double> Ranks(Ground ground, int count)
    {
        using var stage = new Stage();
        stage.Add(SampleHome.Sheet(() => ActionsMenu.GetClassement(0, () =>
        {
            var ranks = ModelClassement.ClassementJoueurMondial.Elements;
            // Taken before the list is cleared, as it is the pattern for all the new entries.
            // Their cups fall from 5000 by one each, so they are already in ranking order.
            var model = ranks[0];
            ranks.Clear();
            ranks.AddRange(Enumerable.Range(0, count).Select(k => model with { nom_joueur = $"Player {k}", coupes_joueur = 5000 - k }));
            GestionFicheClassement.AfficherFicheClassement();
        })));
        stage.Advance(3);
        // Single throws unless the sheet has exactly one scroll area, so a wrong list is not
        // measured by mistake.
        return Scroll(ground, stage, GestionFicheClassement.instance!.parentFiche.AllBelow<ScrollArea>().Single());
    }

    /// <summary>Milliseconds for each frame, update and picture, while the list goes to and fro around its middle.</summary>
    private static List<double> Scroll(Ground ground, Stage stage, ScrollArea list)
    {
        const float reach = 5 * Theme.RowStep;

        List<double> times = [];
        for (var i = 0; i < frames; i++)
        {
            // Starts in the middle, is five rows further at frame 30, back at 60, five rows before
            // it at 90 and back at 120, so 240 frames make two full swings. The reach is counted
            // in rows and not as a share of the range, so long and short lists move equally fast.
            // Moving the list is itself not timed.
            list.GoTo(list.View.Range / 2 + reach * MathF.Sin(i * MathF.PI / framesEachWay));
            times.Add(Ground.Time(() => stage.Step()) + ground.TimeFrame(stage));
        }

        return times;
    }
}
