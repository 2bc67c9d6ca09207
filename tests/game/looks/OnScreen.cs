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

    protected void Touch(string name)
    {
        var place = Stage.Find(name)!.WorldPosition;
        Stage.Click(place.X, place.Y);
    }

    protected IEnumerable<string> VisibleTexts(string name) =>
        Stage.Find(name)!.AllBelow<Label>().Where(text => text.ActiveInTree).Select(text => text.Text);
}
