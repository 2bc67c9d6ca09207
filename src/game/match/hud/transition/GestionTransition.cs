using Pellomar.Game.Audio;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// The way into a match and out of it: shutters over the change of scenes, the two players, the countdown, the result. It outlasts
/// the scenes. Without a launch nobody sees it, and a match runs all the same.
/// </summary>
public sealed class GestionTransition : Component
{
    /// <summary>Seconds that a shutter takes to close.</summary>
    public const float DureeOuvertureVolet = 0.3f;

    /// <summary>One step of the countdown.</summary>
    private const float IntervalDecompte = 0.32f;

    private static readonly string[] decompte = ["3", "2", "1", "GO"];

    private static GestionTransition? instance;
    private bool finMontree;

    public required EcranVersus Versus { get; init; }
    public required EcranResultat Resultat { get; init; }

    /// <summary>The shutter of this player closes, and another one is looked for.</summary>
    public static void LancementJeu()
    {
        if (!instance.IsAlive()) instance = Creer();
        instance.ReinitialiseTransition();
        instance.Versus.AfficheRecherchePartenaire(DureeOuvertureVolet);
    }

    /// <summary>Both players are shown, then the match may appear.</summary>
    public static void PartenaireTrouve(Action after) => instance?.Run(instance.GestionPartenaireTrouve(after));

    /// <param name="fast">Without the countdown: the match runs already.</param>
    public static void LancementCombat(bool fast) => instance?.Run(instance.GestionLancementPartie(fast));

    /// <param name="rslt">1 won, 0 draw, -1 lost.</param>
    public static void LancementFinDePartie(int rslt) => instance?.Run(instance.DoFinDePartie(rslt));

    /// <summary>When the result has been seen, the player chooses where to go.</summary>
    public static void AfficherRecompense(Action accueil, Action rejouer)
    {
        if (!instance.IsAlive()) return;

        instance.Resultat.Accueil = accueil;
        instance.Resultat.Rejouer = rejouer;
        instance.Run(instance.DoAfficherRecompenses());
    }

    public static void Reinit()
    {
        if (!instance.IsAlive()) return;

        instance.ReinitialiseTransition();
        instance.Versus.Active = instance.Resultat.Active = false;
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    private static GestionTransition Creer()
    {
        var (versus, resultat) = (new EcranVersus().FillParent(), new EcranResultat().FillParent());
        var canvas = RepositionnementCote.Encadrer("transition", order: 500, new("cadre") { resultat, versus });
        canvas.KeepAcrossScenes = true;
        Stage.Current.Add(canvas);
        return canvas.With(new GestionTransition { Versus = versus, Resultat = resultat });
    }

    private void ReinitialiseTransition()
    {
        StopRoutines();
        finMontree = false;
    }

    private IEnumerator<Wait> GestionPartenaireTrouve(Action after)
    {
        Versus.AffichePartenaireTrouve(ParamsPartie.PartieAdversaire, 0.225f);
        SoundManager.CallSound(_IDSon.PartenaireTrouve);
        yield return Wait.For(1.2f);

        // The shutters cover the last match's result by now.
        Resultat.Active = false;
        after();
    }

    private IEnumerator<Wait> GestionLancementPartie(bool fast)
    {
        SoundManager.CallMusic((_IDMusic)Math.Max(1, ParamsPartie.Arene));
        if (!fast)
        {
            Camera.Main?.Get<M3Camera>()?.AnimFromTop();
            Versus.DisapearUnnecessary(0.45f);
            SoundManager.CallSound(_IDSon.LancementPartie);
            foreach (var mot in decompte)
            {
                Versus.Compter(mot, IntervalDecompte);
                yield return Wait.For(IntervalDecompte);
            }
        }
        else Versus.DisapearUnnecessary(0.25f);

        Versus.Finir(0.25f);
    }

    private IEnumerator<Wait> DoFinDePartie(int rslt)
    {
        SoundManager.DoStopMusic();
        yield return Wait.For(1);

        SoundManager.CallSound(rslt switch { > 0 => _IDSon.Victoire, < 0 => _IDSon.Defaite, _ => _IDSon.DrawFin });
        yield return Run(Resultat.AffichageResultat(rslt));
        finMontree = true;
    }

    private IEnumerator<Wait> DoAfficherRecompenses()
    {
        yield return Wait.Until(() => finMontree);
        yield return Run(Resultat.Proposer());
    }
}
