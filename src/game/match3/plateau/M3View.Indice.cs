using Pellomar.Game.Util;

namespace Pellomar.Game.Match3;

// The hint: the two pieces of the best move lean towards each other, again and again, until a move starts.
public sealed partial class M3View
{
    private const float _tempsRapprochementPieces = 0.2f, partDuChemin = 0.1f;
    private const float entreDeuxIndices = 0.9f, attenteDesPieces = 0.35f;

    private Proposition? proposition;

    /// <summary>A hint is playing.</summary>
    public bool yet { get; private set; }

    /// <summary>A board without a move stays as it is.</summary>
    public void FinDeSequence()
    {
        _cloneCases();
        proposition = UtilM3.getPropositon(essai);
        FaisMoiBougerMesPieces();
    }

    private void FaisMoiBougerMesPieces()
    {
        if (proposition is null || ControllerM3._moveEnCour || ControllerM3._movesDispos < 2 || yet) return;

        var a = cases.At(UtilM3.Place(proposition.A));
        var b = cases.At(UtilM3.Place(proposition.T));
        if (a.EnMouvement || b.EnMouvement)
        {
            SetTimeout.Add(FaisMoiBougerMesPieces, attenteDesPieces);
            return;
        }

        yet = true;
        Log.Write(" Moving ");
        Pencher(a, b);
        Pencher(b, a);
        SetTimeout.Add(RefaireLIndice, entreDeuxIndices);

        static void Pencher(Case une, Case vers)
        {
            une.RepositionneCase();
            une.Goto(Vector2.Lerp(une.pos, vers.pos, partDuChemin), back: true, _tempsRapprochementPieces);
        }
    }

    private void RefaireLIndice()
    {
        yet = false;
        FaisMoiBougerMesPieces();
    }
}
