/*
 * Loads one scene while another runs, and checks when the new one takes over, in which order its
 * components are called and what survives the change.
 */
namespace Pellomar.Tests.Engine;

public class ScenesTests
{
    private sealed class Actor(List<string> log, string name) : Component
    {
        protected override void OnStart() => log.Add(name + " starts");
        protected override void OnSceneReady() => log.Add(name + " is ready");
    }

    [Fact]
    public void A_scene_loads_beside_the_one_that_runs_and_waits_for_its_release()
    {
        using var stage = new Stage();
        List<string> log = [];
        Scenes.Register("before", static () => new("before"));
        Scenes.Register(new("after", () => new("after") { new Actor(log, "one"), new SceneObject { new Actor(log, "two") } })
        {
            Prepare = static () => [0.5f, 1],
        });
        var kept = stage.Add(new SceneObject("kept") { KeepAcrossScenes = true });
        stage.Scenes.Load("before");

        var load = stage.Scenes.LoadInSteps("after", allowActivation: false);
        stage.Advance(0.2f);
        // The load is ready but held back, so the old scene is still the current one.
        Assert.Equal((true, false, "before"), (load.IsReady, load.IsDone, stage.Scenes.Current));

        load.AllowActivation = true;
        stage.Advance(0.1f);
        // Both actors start, the nested one included, before either hears that the scene is ready.
        Assert.Equal(["one starts", "two starts", "one is ready", "two is ready"], log);
        // The old scene's object is gone, and the kept one stands before the new one.
        Assert.Equal([kept, stage.Find("after")!], stage.Root.Children);
    }
}
