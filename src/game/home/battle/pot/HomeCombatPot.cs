/*
 * Keeps the bench of the magic pot in step with ModelPots and ModelJoueur. Habiller dresses it for
 * a state, AfficherPotFX chooses the pot to show, MajTimer looks at the state every half second
 * and OnUpdate makes a ready pot beat. Other screens reach it through static methods that go by
 * way of instance, which may be null. The Cant flags hold parts of the display back, so a refresh
 * must either respect them or force its way past the right ones.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>The wizard's bench under the Play button: the magic pot is planted, sped up and collected here.</summary>
public sealed partial class HomeCombatPot : Component
{
    public const string Doigt = "homePot";

    private const float largeur = Theme.LargeurPage, hauteur = 324, milieu = -42, cote = 306;
    private const string spFondVert = "combat/etabli-vert", spFondJaune = "combat/etabli-or";

    private readonly Element parentGlobal = Disposition.Zone(largeur, hauteur);
    private readonly Image spFond = new Image(spFondVert, "pot-magique").De(largeur, hauteur);
    private readonly Figurant Abricot = new(FruitNom.Abrico, taille: 1.08f, versLaGauche: false) { IsOutOfReach = true };
    private readonly MinuteurDuPot minuteur = new();
    private readonly PotEnVitrine fondPot = new(240);
    private readonly Particles fxpotMonte = Eclats.Creer(Eclats.Effluve(Palette.VertPomme, 3) with { Area = new(2.2f, 0.5f) });
    private readonly BoutonDePrix boutonPot;
    private readonly FXParentScale elan;

    /// <summary>The state before the last action: it chooses the effect.</summary>
    private EtatPot lastetat;

    /// <summary>The look is locked: the models may already hold the next pot while this one is still being shown.</summary>
    private bool CantMajFond;

    /// <summary>Wands have been spent, and the server has not yet agreed.</summary>
    private bool CantBeJaune;

    /// <summary>
    /// Both keep AfficherPotFX from swapping the pot unless it is forced.
    /// </summary>
    private bool CantForOuvrePot, CantChangerPot;

    public HomeCombatPot()
    {
        boutonPot = new(ClickBouton, 344, 92) { Name = "action-du-pot" };
        elan = new() { WhoIScale = Abricot };
        spFond.Cliquable(FondBouton).Get<BoutonSpriteTuned>()!.Amplitude = 0;
        Abricot.Position = new(-378, -124);
        minuteur.Position = new(milieu, 22);
        Baguettes.Position = new(milieu, -88);
        boutonPot.Position = new(cote, -88);
        fxpotMonte.PlaysAtOnce = true;
        fondPot.Avec(fxpotMonte, fxsPouf, fxsPoufGems).X = cote;
        parentGlobal.Avec(spFond, Abricot, minuteur, fondPot, boutonPot, Baguettes).Add(elan);
        // This component sits on the outer element and not on parentGlobal, which UpdatePot can
        // hide and OnUpdate scales.
        new Element("rangee-du-pot") { parentGlobal }.Add(this);
    }

    public static HomeCombatPot? instance => HomeCombatSprite.instance?.LePot;

    /// <summary>The purchase sheet was opened because wands were missing: where they come from is told when it closes.</summary>
    public static bool HasToShowInfobulle { get; set; }

    public CompteurDeBaguettes Baguettes { get; } = new();

    /// <summary>
    /// Compares the cost with magic_point, not with the magic_point_affichage that the counter
    /// shows; an exact match is enough.
    /// </summary>
    private static bool AssezDeBaguettes => ModelJoueur.magic_point >= ModelPots.cout_next_clic;

    public static void sMajPot()
    {
        if (instance is { } pot) pot.After(0.85f, pot.SetEtat);
    }

    /// <summary>
    /// The force passes over CantMajFond only. AfficherPotFX is still called without it, so
    /// CantChangerPot and CantForOuvrePot keep the pot on show.
    /// </summary>
    public static void sMajPottout()
    {
        instance?.UpdatePot(force: true);
        instance?.SetEtat();
        instance?.Baguettes.MajPoints();
    }

    public static void ForceMajSiBonEtat()
    {
        if (ModelPots.GetEtatPot() == EtatPot.OUVRABLE) instance?.AfficherPotFX(force: true);
    }

    public static void DoShowInfobulleIfNeeded()
    {
        if (HasToShowInfobulle) CallInfoBulleBaguettes();
        HasToShowInfobulle = false;
    }

    public static void CallInfoBulleBaguettes() => instance?.Baguettes.Expliquer(pendant: 3);

    /// <summary>The wands of a match fly into the counter.</summary>
    /// <inheritdoc cref="CompteurDeBaguettes.LanceBaguettes"/>
    public static void DoLanceBaguettes(int nb, bool delai, int gaspillage = 0)
    {
        instance?.Baguettes.LanceBaguettes(nb, delai, gaspillage);
        instance?.After(2, DemanderUnAvis);
    }

    public static void CallAnimBaguettesPerdues() => instance?.Baguettes.DoAnimBaguettesPerdues();

    public void InitPot()
    {
        lastetat = ModelPots.GetEtatPot();
        MajPot();
    }

    public void UpdatePot(bool force)
    {
        if (CantMajFond && !force) return;

        AfficherPotFX(force: false);
        parentGlobal.Active = !ModelPots.MustHidePot();
    }

    /// <summary>
    /// Reprendre stands first in the test because it must run each time: it also clears a frame
    /// left red.
    /// </summary>
    protected override void OnEnable()
    {
        // Changing the page may have cut an animation short: show the state that it was leading to.
        if (Baguettes.Reprendre() || CantChangerPot)
        {
            // Must fall before sMajPottout, or AfficherPotFX would return without showing the new
            // pot.
            CantChangerPot = false;
            sMajPottout();
        }

        minuteur.Reprendre();

        // Wands are spent on other pages too.
        Baguettes.MajPoints();
        ColorerLeBouton(ModelPots.GetEtatPot());
        Run(MajTimer());
        if (ModelJoueur.pot_recolte <= 1 && ModelPots.PotEnAttente()) MontrerDuDoigt();
    }

    protected override void OnUpdate()
    {
        const float periode = 0.375f, battement = 0.175f, gonfle = 0.03f;

        // A triangle wave: 0 at the start of a period, 1 at 0.175 s, 0 again at 0.35 s, then a
        // rest to 0.375 s. A ready pot thus swells to 1.03 at most. This local hides the field of
        // the same name.
        var elan = Math.Max(0, 1 - Math.Abs(Time.Now % periode / battement - 1));
        parentGlobal.Scale = new(ModelPots.GetEtatPot() == EtatPot.OUVRABLE ? 1 + gonfle * elan : 1);
    }

    /// <summary>At a pot that grows it points from above: below it are the price and the bottom bar.</summary>
    private void MontrerDuDoigt()
    {
        var pret = ModelPots.GetEtatPot() == EtatPot.OUVRABLE;
        GestionDoigtTuto.AfficherDoigtTuto(Doigt, parentGlobal, new(cote + 40, pret ? 0 : 120), dEnHaut: !pret);
    }

    private static void DemanderUnAvis()
    {
        // The rating popup is tried only if AfficheDemandeNotif returns false, and the promotion
        // sheet is destroyed only if AffichePopupRating then returns true.
        if (!ComportementNotifsMobile.AfficheDemandeNotif() && ComportementsPlateforme.AffichePopupRating())
            FichePromo.Detruire();
    }

    private void MajPot()
    {
        if (CantMajFond) return;

        UpdatePot(force: false);
        SetEtat();
        Baguettes.MajPoints();
    }

    private void AfficherPotFX(bool force)
    {
        if (!force && (CantChangerPot || CantForOuvrePot)) return;

        // With an empty slot the next pot is shown, as a promise.
        if (ModelPots.pot_magique_type > TypePot.NONE) fondPot.Montrer(ModelPots.pot_magique_type);
        else fondPot.Montrer(ModelPots.pot_magique_type_next, promis: true);
    }

    private void SetEtat() => Habiller(ModelPots.GetEtatPot());

    private void Habiller(EtatPot etat)
    {
        var pret = etat == EtatPot.OUVRABLE;
        // The lock is only raised here: coming back to COMMANDABLE does not lower it, and while it
        // holds, MajPot and an unforced UpdatePot change nothing.
        CantMajFond |= etat != EtatPot.COMMANDABLE;
        spFond.Source = pret ? spFondJaune : spFondVert;
        minuteur.Habiller(etat);
        fondPot.Y = pret ? 22 : 72;
        fondPot.Scale = new(pret ? 1.25f : 1);
        fxpotMonte.Active = etat is EtatPot.UPGRADABLE or EtatPot.EN_COURS;

        boutonPot.Active = !pret;
        boutonPot.Clic.vibre = etat == EtatPot.COMMANDABLE && AssezDeBaguettes;
        boutonPot.Objet = etat == EtatPot.COMMANDABLE ? Textes.Planter : Textes.Accelerer;
        // In EN_COURS wands no longer count, so the button carries a text instead of a price in
        // wands.
        if (etat == EtatPot.EN_COURS) boutonPot.Texte = Textes.OuvrirPlusTot;
        else boutonPot.Montrer(Typo.Nombre(ModelPots.cout_next_clic), Icones.Baguette, AssezDeBaguettes);
        ColorerLeBouton(etat);
    }

    /// <summary>
    /// Gold needs both enough wands and no spending under way; EN_COURS is green whatever the
    /// wands.
    /// </summary>
    private void ColorerLeBouton(EtatPot etat) =>
        boutonPot.Teinte = etat == EtatPot.EN_COURS ? Teinte.Vert : AssezDeBaguettes && !CantBeJaune ? Teinte.Or : Teinte.Gris;

    private IEnumerator<Wait> MajTimer()
    {
        while (true)
        {
            var etat = ModelPots.GetEtatPot();
            // Catches the moment when the pot ripens on screen. Habiller hides boutonPot in this
            // state, so the bench is dressed once and not again every half second.
            if (etat == EtatPot.OUVRABLE && boutonPot.Active) Habiller(etat);
            else if (etat is EtatPot.UPGRADABLE or EtatPot.EN_COURS) minuteur.Montrer(ModelPots.GetTempsRestantOuverture());
            yield return Wait.For(0.5f);
        }
    }
}
