/*
 * Shows the player's level on one full-screen panel, in two ways: AfficheLevelUp plays a timed
 * celebration, while AfficheLevelActuel puts everything up finished. Both get the panel from
 * RefPopUpsHome and go through Init, which blocks input, stops what an earlier showing left
 * running and sets each piece to its starting or final state. Feter then brings in the title, the
 * level icon, the confetti, each BlocDeTour in turn and, last, the close button.
 * CloseAfficheLevelUp fades the panel out and gives the input back, so a showing stays blocking
 * until it is called.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>Over the whole home: the player's level, and what it makes of the three kinds of tower.</summary>
public sealed class AffichageLevelUp : Element
{
    private const float eclat = 0.6f;
    private static readonly Vector2 lueur = new(1.15f, 1.24f);
    private static readonly Ease souple = Ease.OutBackBy(1.65f);
    /// <summary>
    /// Scales that Gonfler goes through in order: overshoot, squash, smaller overshoot, rest. A
    /// caller passes one duration per entry; with fewer than four the element would stay deformed,
    /// and with more the index would run past the array.
    /// </summary>
    private static readonly Vector2[] rebonds = [new(1.25f), new(0.95f, 0.75f), new(1.1f, 1.025f), Vector2.One];

    private readonly Element partieHaute = new Element("haut").A(Align.Center, 0, 500);
    private readonly Etiquette LEVELUP = Etiquette.Ruban("");
    private readonly Element ICOlvl = new("niveau"), GlowIcone = new("lueur"), fermeture = new Element("fermeture").A(Align.Center, 0, -790);
    private readonly Label Lvltxt = Typo.Blanc(taille: 150).SurUneLigne(210);
    private readonly Particles[] confettis = [.. Enumerable.Range(0, 4).Select(static _ => Eclats.Creer(Eclats.Confettis with { Rate = 6 }))];
    private readonly BlocDeTour[] tours =
    [
        new(BlocDeTour.Reine, Textes.ReineMyrtille), new(BlocDeTour.Medium, Textes.TourPoire), new(BlocDeTour.Base, Textes.TourBanane),
    ];

    private readonly Regie regie = new();

    public AffichageLevelUp() : base("level-up")
    {
        GlowIcone.Add(Cadres.Rayons(800, Palette.Soleil));
        ICOlvl.Avec(Icones.Creer("icones/niveau-bleu", 330), Lvltxt);
        partieHaute.Avec(GlowIcone, ICOlvl, new Element("titre") { Y = 290, Scale = new(1.2f) }.Avec(LEVELUP));
        fermeture.Add(new Bouton(Textes.Fermer, Teinte.Or, CloseAfficheLevelUp, 480, Theme.HauteurGrandBouton));
        // Spreads the four sources evenly around the centre: x is -420, -140, 140 and 420.
        foreach (var (rang, source) in confettis.Index()) source.Position = new(-420 + 280 * rang, 520);

        var colonne = new Column(24).Avec(tours).A(Align.Center, 0, -190);
        var plateau = new Plateau().Avec(partieHaute, colonne, fermeture).Avec(confettis);
        this.Avec(new Nuit().FillParent(), plateau).Add(regie);
        Active = false;
    }

    /// <summary>A new level is being shown: it may have opened the clans.</summary>
    public static event Action? NiveauAtteint;

    public static void AfficheLevelUp()
    {
        if (RefPopUpsHome.CreerLevelUp() is not { } ecran) return;

        Abs_Fiche.CloseAndEraseAllFiches();
        ecran.Init(Textes.NiveauSuperieur, complet: false);
        // Has to follow Init, whose StopRoutines would otherwise end the celebration it has just
        // started.
        ecran.regie.Run(ecran.Feter());
        NiveauAtteint?.Invoke();
        SoundManager.CallSound(_IDSon.LevelUp, 0.65f, StopMusic: true);
        ecran.regie.After(2.55f, CallLevelUPVoice);
    }

    /// <summary>The player's present level, all at once.</summary>
    public static void AfficheLevelActuel() => RefPopUpsHome.CreerLevelUp()?.Init(Textes.TonNiveau, complet: true);

    public static void CloseAfficheLevelUp()
    {
        if (RefPopUpsHome.Trouver<AffichageLevelUp>() is not { } ecran) return;

        // Play stops here but the particles already in the air are only cleared by the next Init.
        foreach (var source in ecran.confettis) source.Stop();
        // Set at once, while Active waits for the end of the fade, so that the vanishing panel
        // takes no more taps. Init puts it back to false.
        ecran.IsOutOfReach = true;
        ecran.FadeAllTo(0, 0.25f).Then(() => ecran.Active = false);
        MyClickRaycaster.Debloquer(ecran);
        HomeNavigation.CantCLickonItem = false;
    }

    /// <summary>
    /// The event is static and outlives any panel, so its subscribers stay held until this drops
    /// them all together.
    /// </summary>
    internal static void Oublier() => NiveauAtteint = null;

    // Only from here on does the header show the new level.
    private static void CallLevelUPVoice() => HomeHeader.BloqueBarreXPUpgrade(0);

    private static void Gonfler(Element chose, params ReadOnlySpan<float> durees)
    {
        var debut = 0f;
        // Each step starts when the one before it ends, because debut grows only after the body
        // has run. With 0.2, 0.105, 0.065 and 0.045 the steps start at 0, 0.2, 0.305 and 0.37, and
        // the last ends at 0.415 seconds.
        for (var i = 0; i < durees.Length; debut += durees[i++]) chose.ScaleTo(rebonds[i], durees[i]).After(debut);
    }

    private void Init(string titre, bool complet)
    {
        MyClickRaycaster.Bloquer(this);
        HomeNavigation.CantCLickonItem = true;
        regie.StopRoutines();
        foreach (var source in confettis) source.Clear();
        // Must come before the values below are written: a fade or bounce left from an earlier
        // showing, such as the one in CloseAfficheLevelUp, would go on overwriting them.
        foreach (var partie in (Element[])[this, partieHaute, LEVELUP, ICOlvl, GlowIcone, fermeture]) partie.KillTweens();

        Active = true;
        IsOutOfReach = false;
        LEVELUP.Texte = titre;
        Lvltxt.Text = Typo.Nombre(ModelJoueur.niveau);
        Look.Alpha = partieHaute.Look.Alpha = complet ? 1 : 0;
        // A piece hidden here when complet is false needs a step in Feter that brings it back, or
        // it stays unseen for the whole celebration.
        LEVELUP.Scale = ICOlvl.Scale = fermeture.Scale = complet ? Vector2.One : Vector2.Zero;
        GlowIcone.Scale = complet ? lueur : Vector2.Zero;
        GlowIcone.Look.Alpha = complet ? eclat : 0;
        foreach (var tour in tours) tour.Preparer(visible: complet);
    }

    private IEnumerator<Wait> Feter()
    {
        this.FadeAllTo(1, 0.1f);
        partieHaute.FadeAllTo(1, 0.15f).After(0.1f);
        yield return Wait.For(0.35f);

        Gonfler(LEVELUP, 0.2f, 0.105f, 0.065f, 0.045f);
        GlowIcone.ScaleTo(new Vector2(1.475f, 0.9f), 0.25f, souple).Then(() => GlowIcone.ScaleTo(lueur, 0.15f, souple));
        GlowIcone.FadeAllTo(eclat - 0.1f, 0.25f, Ease.Linear).Then(() => GlowIcone.FadeAllTo(eclat, 0.15f, souple));
        yield return Wait.For(0.225f);

        Gonfler(ICOlvl, 0.25f, 0.125f, 0.075f, 0.05f);
        foreach (var source in confettis) source.Play();
        yield return Wait.For(1.25f);

        // Waiting on each routine makes the towers appear one after another; the close button is
        // still at zero scale until the last of them is done.
        foreach (var tour in tours) yield return regie.Run(tour.Reveler());
        yield return Wait.For(0.75f);

        fermeture.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    private sealed class Regie : Component;
}
