using System.Numerics;

namespace Pellomar.Engine;

// A player for tests: every action takes one frame, as it does with real hands.
public sealed partial class Stage
{
    private readonly List<PointerTracker> pointerTrackers = [];
    private Hits? hits;

    public Stage MovePointer(float x, float y) => Do(() => Input.Move(new(x, y)));

    public Stage Press() => Do(() => Input.Press(Input.Position));

    public Stage Release() => Do(() => Input.Release(Input.Position));

    public Stage Click(float x, float y) => MovePointer(x, y).Press().Release();

    public Stage Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        MovePointer(from.X, from.Y).Press();
        for (var i = 1; i <= frames; i++) Do(() => Input.Move(Vector2.Lerp(from, to, i / (float)frames)));
        return Release();
    }

    public Stage Type(string text) => Do(() => Input.Type(text));

    public Stage Press(Key key)
    {
        Input.KeyDown(key);
        Input.KeyUp(key);
        Step();
        return this;
    }

    /// <summary>What a click there would have gone to in the last frame; null for nothing, and until the pointer has been used.</summary>
    public SceneObject? FindClickTarget(Vector2 point) => PointerTracker.FindTarget(hits?.At(point), Steps.Click);

    private Stage Do(Action report)
    {
        report();
        Step();
        return this;
    }

    partial void StepInput()
    {
        Input.Advance();
        if (!Input.HasPointer) return;

        (hits ??= new(this)).Look();
        foreach (var pointer in Input.Pointers) GetPointerTracker(pointer.Id).Step(pointer);
        Input.Pointer = Input.Pointers[0];
    }

    private PointerTracker GetPointerTracker(int id)
    {
        foreach (var known in pointerTrackers)
            if (known.Id == id) return known;

        pointerTrackers.Add(new(this, hits!, id));
        return pointerTrackers[^1];
    }
}
