/*
 * Measures a fighter's time as a toad in points that drain away. RecoitCrapaud fills them,
 * GestionInvisi drains them and switches the look through InviMoi or DesInviMoi when they cross
 * zero. The TakeToadDamage coroutine reads the same points through isCrapauted.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Fight;

// A toad strikes nobody, and nobody strikes it.
public abstract partial class Abs_IA
{
    /// <summary>Above 0 it is a toad.</summary>
    private float _InvisiIndividuel = -1;
    private float _InvisiIndividuelTotale;
    private float PVSecCrapaud;
    private int degatSecCrapaud = 1;

    public bool isCrapauted => _InvisiIndividuel > 0;
    public float getPourcentCrapaud => isCrapauted ? _InvisiIndividuel / _InvisiIndividuelTotale : 0;
    private bool IsShownAsToad { get; set; }

    /// <summary>Turns it into a toad for a while.</summary>
    public void RecoitCrapaud(int lvl)
    {
        if (IsInvincible) return;

        var toad = ParamsJeu.GetPower<PouvoirCrapaud>(TypePouvoir.crapaud, lvl);
        // Both start equal, so getPourcentCrapaud falls from 1. With 300 points and a drain of 100
        // it lasts 3 seconds, or 6 when partie_gagne is 1.
        _InvisiIndividuel = _InvisiIndividuelTotale = toad.crapaud_pv_fin * (ModelJoueur.partie_gagne == 1 ? 2 : 1);
        PVSecCrapaud = toad.crapaud_pv_fin_sec;
        // Thousandths of its life at this moment: 50 of 810 gives 40.5, cut to 40, and never less
        // than 1.
        degatSecCrapaud = Math.Max(1, (int)(toad.degat_sec / 1000f * monFruit.vie));
    }

    protected virtual void InviMoi()
    {
        IsShownAsToad = true;
        View?.Show(Status.Toad, true);
    }

    private void DesInviMoi()
    {
        IsShownAsToad = false;
        View?.Show(Status.Toad, false);
        View?.GestionAffichageBarreDeVie();
    }

    private IEnumerator<Wait> TakeToadDamage()
    {
        while (true)
        {
            yield return Wait.For(1);
            // The loop goes on between two spells, so a later one needs no new start.
            if (!isCrapauted) continue;

            Hit(degatSecCrapaud);
            if (VisualRandom.Between(0, 50) > 42) SoundManager.CallSound(_IDSon.Crapaud, 0.65f);
        }
    }

    private void GestionInvisi()
    {
        _InvisiIndividuel -= PVSecCrapaud * Time.Delta;
        if (isCrapauted)
        {
            _timerPoison = -1;
            if (!IsShownAsToad) InviMoi();
        }
        else if (IsShownAsToad) DesInviMoi();
    }
}
