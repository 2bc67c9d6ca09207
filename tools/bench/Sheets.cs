using System.Globalization;
using Pellomar.Gallery;
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Server;
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>
/// Every sheet of the game, from its first opening to its rest. A frame costs what the main thread spends on it up to the list of
/// things to paint; the painting itself is that of any other frame.
/// </summary>
internal sealed class Sheets : IDisposable
{
    private const int framesOfOpening = 60, framesToRest = 1500, framesOfRest = 120, rests = 5, secondsToOpen = 6;

    /// <summary>Scenes of the gallery. A sheet that none of them opens fails the run.</summary>
    private static readonly Func<SceneObject>[] all =
    [
        HomeShell.Settings, HomeShell.Languages, HomeShell.Quit, HomeShell.DialogueSheet, HomeShell.TwoChoicesSheet, HomeShell.LongSheet,
        BattlePage.BonusPots, BattlePage.BuyWaitingPot, BattlePage.ArenaRoad, BattlePage.ArenaSheet, BattlePage.CardsToUpgrade,
        Pots.AfterVictory, Pots.AfterDefeat, Pots.Season, Pots.SeasonEnd, Pots.LevelUp, Pots.QueensPot,
        DeckScenes.FruitSheet, DeckScenes.MushroomSheet,
        HomeShop.BuyPot, HomeShop.BuyCards, HomeShop.Promotion, HomeShop.CardOffer, HomeShop.OfferDetails,
        HomeShop.VipOffer, HomeShop.Vip,
        SocialScenes.PlayerName, SocialScenes.Profile, SocialScenes.News, SocialScenes.ClanSheet, SocialScenes.Ranking,
        SocialScenes.Friends, SocialScenes.MatchHistory, SocialScenes.MatchDetails, SocialScenes.Support,
        ClanScenes.ClanCountries, ClanScenes.ClanRequest, ClanScenes.ClanMessage, ClanScenes.ClanPotByLevel, ClanScenes.ClanPot,
        ClanScenes.ClanDonationsReceived,
        IslandScenes.IslandCastle, IslandScenes.IslandFarm, IslandScenes.IslandPots, IslandScenes.IslandReinforcements, IslandScenes.IslandCamp,
        IslandScenes.IslandBoosters, IslandScenes.IslandMyBoosters,
        OlderScreens.OlderMail, OlderScreens.OlderLetter, OlderScreens.OlderWriting, OlderScreens.OlderLevelUp,
    ];

    private static readonly Type[] fullScreen = [typeof(AnimationOuverturePot), typeof(AffichageLevelUp), typeof(FicheInfosFruit)];

    private readonly TestServer server = new();
    private readonly Stage stage = new();
    private readonly Renderer renderer = new() { IsLive = true };
    private readonly SKPictureRecorder notes = new();
    private readonly float previousPageDelay = SampleHome.PageDelay;

    private static bool IsOpen => Abs_Fiche.NbPopUps > 0 || FicheInfosFruit.HasInfos || AnimationOuverturePot.IsInProgress
        || RefPopUpsHome.Find<AffichageLevelUp>() is not null || HomeHeader.isHidden;

    /// <param name="scenes">Without any, all of them.</param>
    public static List<Figures> Measure(string[] scenes)
    {
        GalleryScenes.Register();
        var unseen = typeof(Abs_Fiche).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Abs_Fiche)))
            .Concat(fullScreen).ToHashSet();

        List<Figures> figures = [];
        foreach (var scene in scenes is [] ? all.Select(scene => scene.Method.Name) : scenes)
        {
            using var visit = new Sheets();
            figures.Add(visit.Watch(scene));
            unseen.ExceptWith(visit.stage.Root.AllBelow<object>().Select(thing => thing.GetType()));
        }

        if (scenes is [] && unseen.Count > 0)
            throw new InvalidOperationException($"List a scene that opens {string.Join(", ", unseen.Select(type => type.Name))}.");

        return figures;
    }

    public void Dispose()
    {
        notes.Dispose();
        renderer.Dispose();
        stage.Dispose();
        server.Dispose();
        GameModules.ResetFully();
        SampleHome.PageDelay = previousPageDelay;
    }

    private Figures Watch(string scene)
    {
        // The page's own first frames are over by then.
        SampleHome.PageDelay = 1.2f;
        stage.Scenes.Load(scene);
        stage.Step();
        foreach (var service in Service.All) server.Network.Next(service, times: int.MaxValue).ServeAside();
        GameModules.ReadAhead().Wait();

        // What earlier scenes have left behind must not be collected while this sheet is measured.
        GC.Collect();
        GC.WaitForPendingFinalizers();

        List<double> opening = [];
        while (opening.Count < framesOfOpening)
        {
            var milliseconds = Frame().Milliseconds;
            if (opening.Count > 0 || IsOpen) opening.Add(milliseconds);
            else if (Time.Now > secondsToOpen) throw new InvalidOperationException($"The scene {scene} opens no sheet.");
        }

        // By then spinning pictures are cached at every angle. A request may still pass now and then, so the quietest rest counts.
        for (var i = 0; i < framesToRest; i++) Frame();
        return new(scene, opening, Enumerable.Range(0, rests).Min(_ => BytesAtRest()));
    }

    /// <summary>A frame in which the clock's second or a text changes is not at rest.</summary>
    private long BytesAtRest()
    {
        var written = false;
        foreach (var label in stage.Root.AllBelow<Label>()) label.TextChanged += _ => written = true;

        var sum = 0L;
        for (var i = 0; i < framesOfRest; i++)
        {
            written = false;
            var second = ModelPrincipal.GetTimeStamp();
            var bytes = Frame().Bytes;
            if (!written && second == ModelPrincipal.GetTimeStamp()) sum += bytes;
        }

        return sum;
    }

    private (double Milliseconds, long Bytes) Frame()
    {
        var canvas = notes.BeginRecording(SKRect.Create(Screen.Width, Screen.Height));
        var (start, allocated) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
        stage.Step();
        renderer.Draw(stage, canvas);
        var cost = (ThreadClock.Milliseconds - start, GC.GetAllocatedBytesForCurrentThread() - allocated);
        notes.EndRecording().Dispose();

        // Not timed: these pictures are drawn in the background, and a machine with free processors would not wait for them.
        renderer.FinishPictures();
        return cost;
    }

    /// <param name="Opening">The milliseconds of each frame of its first second.</param>
    /// <param name="Bytes">Allocated in two seconds of rest.</param>
    public sealed record Figures(string Scene, List<double> Opening, long Bytes)
    {
        public int Dropped => Opening.Sum(milliseconds => (int)(milliseconds / 1000 / Time.FrameDelta));

        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"{Scene}: longest frame {Opening.Max():0.0} ms, dropped {Dropped}, bytes {Bytes}");
    }
}
