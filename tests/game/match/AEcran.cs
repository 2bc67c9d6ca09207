/*
 * Gives derived tests a Stage and the steps of a player: show a scene, wait, touch an object by
 * name, read its visible labels. The constructor resets the match parameters before it installs
 * the wiring, and disposal clears the static state so that the next test starts fresh.
 */
using Pellomar.App;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

/// <summary>A stage on which a match is seen as a player sees it.</summary>
public abstract class AEcran : Modeles, IDisposable
{
    protected AEcran()
    {
        ParamsPartie.Reset();
        Wiring.Install();
    }

    protected Stage Stage { get; } = new();

    /// <summary>
    /// Called through the interface, this cleans up here and then calls the inherited Dispose.
    /// </summary>
    void IDisposable.Dispose()
    {
        Stage.Dispose();
        MultiplayerEventsManager.Reset();
        Costumier.EstLa = false;
        Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Montrer(Func<SceneObject> scene)
    {
        Scenes.Register("essai", scene);
        Stage.Scenes.Load("essai");
        Stage.Step();
    }

    protected void Jusqua(Func<bool> condition, float auPlus = 60)
    {
        // Counts pictures at 60 a second, so 60 s are at most 3600 steps. The condition is asked
        // again afterwards, so one met by the last step still counts.
        for (var images = auPlus * 60; images > 0 && !condition(); images--) Stage.Step();
        Assert.True(condition(), $"not within {auPlus} s");
    }

    protected void Toucher(string nom)
    {
        var place = Stage.Find(nom)!.WorldPosition;
        Stage.Click(place.X, place.Y);
    }

    protected IEnumerable<string> Lisibles(string nom) =>
        Stage.Find(nom)!.AllBelow<Label>().Where(texte => texte.ActiveInTree).Select(texte => texte.Text);
}
