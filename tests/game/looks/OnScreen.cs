namespace Pellomar.Tests.Game.Looks;

/// <summary>A stage on which a match is seen as a player sees it.</summary>
public abstract class OnScreen : FreshModels
{
    protected Stage Stage { get; } = new();

    protected void Show(Func<SceneObject> scene)
    {
        Scenes.Register("test", scene);
        Stage.Scenes.Load("test");
        Stage.Step();
    }

    protected void WaitUntil(Func<bool> condition, float atMost = 60)
    {
        for (var frames = atMost * 60; frames > 0 && !condition(); frames--) Stage.Step();
        Assert.True(condition(), $"not within {atMost} s");
    }

    protected void Touch(string name)
    {
        var place = Stage.Find(name)!.WorldPosition;
        Stage.Click(place.X, place.Y);
    }

    protected IEnumerable<string> VisibleTexts(string name) =>
        Stage.Find(name)!.AllBelow<Label>().Where(text => text.ActiveInTree).Select(text => text.Text);
}
