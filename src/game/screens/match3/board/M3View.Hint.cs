using Pellomar.Game.Util;

namespace Pellomar.Game.Match3;

// The hint: the two pieces of the best move lean towards each other, again and again, until a move starts.
public sealed partial class M3View
{
    private const float _tempsRapprochementPieces = 0.2f, pathShare = 0.1f;
    private const float hintInterval = 0.9f, pieceWait = 0.35f;

    private Proposition? proposition;

    /// <summary>A hint is playing.</summary>
    public bool yet { get; private set; }

    /// <summary>Looks for the next hint. A board without a move stays as it is.</summary>
    public void FinDeSequence()
    {
        _cloneCases();
        proposition = UtilM3.getPropositon(trialGrid);
        FaisMoiBougerMesPieces();
    }

    private void FaisMoiBougerMesPieces()
    {
        if (proposition is null || ControllerM3._moveEnCour || ControllerM3._movesDispos < 2 || yet) return;

        var a = squares.At(UtilM3.Place(proposition.A));
        var b = squares.At(UtilM3.Place(proposition.T));
        if (a.IsMoving || b.IsMoving)
        {
            SetTimeout.Add(FaisMoiBougerMesPieces, pieceWait);
            return;
        }

        yet = true;
        Log.Write(" Moving ");
        Lean(a, b);
        Lean(b, a);
        SetTimeout.Add(RepeatHint, hintInterval);

        static void Lean(Case cell, Case to)
        {
            cell.RepositionneCase();
            cell.Goto(Vector2.Lerp(cell.pos, to.pos, pathShare), back: true, _tempsRapprochementPieces);
        }
    }

    private void RepeatHint()
    {
        yet = false;
        FaisMoiBougerMesPieces();
    }
}
