namespace Pellomar.Engine;

// Undo and redo. The letters of a word are one step; so are letters erased in a row.
public sealed partial class TextInput
{
    private readonly Stack<(string Text, int Anchor, int Caret)> undoSteps = [], redoSteps = [];

    /// <summary>Where the latest letter, typed or erased, has left the caret: the next one may belong to the same step.</summary>
    private (int Caret, bool Erases)? run;

    private void NoteStep(string typed)
    {
        var goesOn = typed.Length <= 1 && Caret == Anchor && run == (Caret, typed == "");
        if (!goesOn) undoSteps.Push((text, Anchor, Caret));
        redoSteps.Clear();
    }

    private void UndoOrRedo(bool back)
    {
        var (from, to) = back ? (undoSteps, redoSteps) : (redoSteps, undoSteps);
        if (!from.TryPop(out var step)) return;

        to.Push((text, Anchor, Caret));
        text = step.Text;
        Select(step.Anchor, step.Caret);
        run = null;
        Changed?.Invoke();
    }

    private void ForgetSteps()
    {
        undoSteps.Clear();
        redoSteps.Clear();
        run = null;
    }
}
