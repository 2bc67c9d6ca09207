/*
 * Shows the time of the magic pot on one of three faces chosen by Habiller: the time left while it
 * grows, the time the next one would take while the slot is empty, or a call to collect. Montrer
 * writes the time left, except while EffectTimer rolls it down after a speed-up. The flag defile
 * keeps these two writers apart and also sets the speed of the hand.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The plate that tells how long the magic pot still has to grow, or how long the next one will.</summary>
public sealed class MinuteurDuPot : Element
{
    /// <summary>
    /// -60 degrees a second is a turn in 6 s; emballement makes it 2100, almost six turns a second,
    /// while the time rolls.
    /// </summary>
    private const float largeur = 300, hauteur = 96, degresParSeconde = -60;
    private const int secondesEnTroisUnites = 6000, imagesDuDefilement = 45, emballement = 35;

    private readonly Label txtTimerUp = Typo.Blanc(taille: 30).En(Palette.Ivoire).SurUneLigne(largeur).A(Align.Center, 0, 76);
    private readonly Image parentTimer = Cadres.Creer("cadres/infobulle", largeur, hauteur);
    private readonly Image parentTimerSombre = Cadres.Creux(largeur, hauteur);
    private readonly Label Timer = Typo.Brun(taille: 44).SurUneLigne(largeur - 56).A(Align.Center, 4, 2);
    private readonly Label dureePromise = Typo.Blanc(taille: 44).SurUneLigne(largeur - 56).A(Align.Center, 4, 2);
    private readonly Label txtRecolter = Typo.Blanc(Textes.Recolter, 68).SurUneLigne(largeur + 60).A(Align.Center, 16, 26);
    private readonly Image LueurTemps = Cadres.Halo(largeur * 1.5f, Palette.Soleil);
    private readonly Image cadran = Icones.Creer("combat/cadran", 60).CentreSur(Align.TopLeft, 6, -8);
    private readonly Image aiguille = Icones.Creer("combat/aiguille", 60);
    /// <summary>
    /// The last number of seconds written by Montrer, to skip equal ones; null makes the next one
    /// be written.
    /// </summary>
    private int? montre;
    private bool defile;

    public MinuteurDuPot() : base("minuteur")
    {
        Size = new(largeur, hauteur);
        IsOutOfReach = true;
        LueurTemps.Alpha = 0;
        parentTimer.Avec(Timer, cadran.Avec(aiguille)).Add(new Trotteuse(this));
        this.Avec(txtTimerUp, parentTimerSombre.Avec(dureePromise), parentTimer, txtRecolter, LueurTemps);
    }

    public void Habiller(EtatPot etat)
    {
        var suivant = ModelPots.pot_magique_type_next;
        // These flags come first, because the texts and the call of Montrer below depend on them.
        parentTimer.Active = etat is EtatPot.UPGRADABLE or EtatPot.EN_COURS;
        parentTimerSombre.Active = etat == EtatPot.COMMANDABLE;
        txtRecolter.Active = etat == EtatPot.OUVRABLE;
        txtTimerUp.Active = !txtRecolter.Active;
        txtTimerUp.Text = parentTimer.Active ? Textes.MagiquePretDans : Textes.MagiquePousseEn;
        dureePromise.Text = suivant > TypePot.NONE ? CompteARebours.Duree(ParamsJeu.GetTempsOuverturePot((int)suivant)) : "";
        if (parentTimer.Active) Montrer(ModelPots.GetTempsRestantOuverture());
    }

    public void Montrer(int secondes)
    {
        if (defile || secondes == montre) return;

        montre = secondes;
        Timer.Text = Texte.ToTimeMinSec(secondes);
    }

    /// <summary>
    /// A roll cut short would leave defile raised, and Montrer would then write nothing more.
    /// </summary>
    public void Reprendre() => defile = false;

    /// <summary>Lights up, and rolls down to the time that a speed-up has left.</summary>
    public IEnumerator<Wait> EffectTimer(int avant, int apres)
    {
        defile = true;
        // Defiler does not update montre, so an old value could make Montrer skip a needed write
        // after the roll.
        montre = null;
        LueurTemps.FadeTo(0.85f, 0.15f);
        LueurTemps.FadeTo(0, 0.15f).After(0.225f);

        // From 9000 to 4500 the step is 100: 44 frames show 8900 down to 4600, and the last call
        // writes 4500 exactly. A gap under 45 s goes by single seconds; with no gap the loop is
        // skipped.
        var pas = Math.Max(1, (float)(avant - apres) / imagesDuDefilement);
        for (var tactu = avant - pas; tactu > apres; tactu -= pas)
        {
            Defiler((int)tactu);
            yield return Wait.Frame;
        }

        Defiler(apres);
        yield return Wait.For(0.25f);

        defile = false;
    }

    private void Defiler(int secondes) => Timer.Text = Texte.ToCoCTime(secondes, secondes <= secondesEnTroisUnites ? 3 : 2);

    private sealed class Trotteuse(MinuteurDuPot minuteur) : Component
    {
        protected override void OnUpdate() =>
            minuteur.aiguille.Rotation =
                (minuteur.aiguille.Rotation + degresParSeconde * (minuteur.defile ? emballement : 1) * Time.Delta) % 360;
    }
}
