/*
 * Lets a trail of notes appear at its owner's position while a coroutine runs. Begin hangs the
 * four sprites beside the owner and starts Sing, which uses them in turn; Finish fades them out.
 */
namespace Pellomar.Game.Looks;

/// <summary>The notes that the singer's staff leaves behind it: four at a time, each staying where it appeared.</summary>
public sealed class FxNotes : Component
{
    private const float intervalNotes = 0.2f, dureeFade = 0.375f;

    private static readonly string[] NotesDeMusique = ["shots/note", "shots/note-pink", "shots/note-gold"];

    private readonly Sprite[] _renderers = [.. Enumerable.Range(0, 4).Select(static _ => new Sprite(NotesDeMusique[0])
    {
        Order = DrawOrder.Shots,
    })];
    /// <summary>
    /// Index of the last drawing used. The next lies 1 or 2 further, modulo 3, so 2 is followed by
    /// 0 or 1.
    /// </summary>
    private int LastSpriteID;

    public static void LanceNote(Sprite note, string drawing, Vector2 place)
    {
        note.Source = drawing;
        note.WorldPosition = place + new Vector2(0, VisualRandom.Between(-0.11f, 0.11f));
        note.KillTweens();
        note.FadeTo(1, 0.3f, Ease.OutQuad);
    }

    public void Begin()
    {
        foreach (var note in _renderers)
        {
            // As siblings of the owner, the notes do not move along with it.
            note.SetParent(Owner.Parent, keepWorld: false);
            note.Scale = new(0.55f);
            note.Alpha = 0;
        }

        Run(Sing());
    }

    public void Finish()
    {
        foreach (var note in _renderers) Erase(note, 0.25f);
    }

    private IEnumerator<Wait> Sing()
    {
        for (var i = 0; ; i = (i + 1) % _renderers.Length)
        {
            // Never the same note twice.
            LastSpriteID = (LastSpriteID + 1 + (int)(VisualRandom.Value * (NotesDeMusique.Length - 1))) % NotesDeMusique.Length;
            LanceNote(_renderers[i], NotesDeMusique[LastSpriteID], Owner.WorldPosition);
            // The note two places on is the one launched two steps ago. It starts to fade about
            // 0.4 s after it appeared and is gone by 0.775 s, just before its next turn at 0.8 s.
            Erase(_renderers[(i + 2) % _renderers.Length], dureeFade);
            yield return Wait.For(intervalNotes);
        }
    }

    private static void Erase(Sprite note, float duration)
    {
        // A fade-in still running would work against the fade-out.
        note.KillTweens();
        note.FadeTo(0, duration);
    }
}
