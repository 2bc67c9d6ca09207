/*
 * Animates the button that counts the rewards left and shows Textes.Ouvrir when none remain. The
 * inner corps carries its scale and its reach, while glow lights up around it at each change.
 * SetBouton, HideBouton and Effacer begin with Arreter, which kills running tweens and turns
 * clickable and vibre off, so a caller that wants taps at once sets clickable after them. The
 * blinking is a separate looping motion, which owns the colour as long as it runs.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The button in an opening's corner: it counts the rewards that are left, and winks when the next one is precious.</summary>
public sealed class BoutonDeRecolte : Element
{
    private const float clin = 0.1f;

    private readonly Element corps = new("corps");
    private readonly Image glow = Cadres.Halo(380);
    private readonly Bouton bouton;
    private Motion? clignotement;

    public BoutonDeRecolte(Action auClic) : base("recolte")
    {
        bouton = new("", Teinte.Bleu, auClic, 250, 150);
        this.Avec(glow, corps.Avec(bouton));
    }

    /// <summary>The button keeps its colour either way; while this is false, a tap goes to what lies behind it.</summary>
    public bool clickable { get => !corps.IsOutOfReach; set => corps.IsOutOfReach = !value; }

    public bool vibre { get => bouton.Clic.vibre; set => bouton.Clic.vibre = value; }

    public void SetBoutonFirst(int recompenses, bool cliquable)
    {
        // Brings the scales to zero, from which the button then grows.
        Effacer();
        Ecrire(recompenses);
        corps.Look.Alpha = 0;
        corps.FadeAllTo(1, 0.2f);
        corps.ScaleTo(1, 0.2f, Ease.OutBack).Then(() => clickable = cliquable);
        glow.ScaleTo(1, 0.15f);
    }

    /// <param name="restantes">After the reward on the screen.</param>
    public void SetBouton(int restantes)
    {
        var duree = restantes > 0 ? 0.15f : 0.1f;
        Arreter();
        glow.ScaleTo(0.5f, duree);
        glow.FadeTo(0.6f, duree);
        // The number changes at half size, between shrinking and growing, and the button takes
        // taps again only when fully grown.
        corps.ScaleTo(0.5f, duree).Then(() =>
        {
            Ecrire(restantes);
            corps.ScaleTo(1, 0.2f, Ease.OutBack).Then(() => clickable = true);
            glow.ScaleTo(1, 0.2f, Ease.OutBack);
            glow.FadeTo(0, 0.2f);
        });
    }

    public void HideBouton(float duree = 0.3f)
    {
        Arreter();
        corps.ScaleTo(0, duree, Ease.InBack);
        glow.FadeTo(0, 0.1f);
    }

    public void Clignoter(Teinte teinte)
    {
        clignotement?.Kill();
        // A turn lasts 0.2 seconds: blue for the first 0.1, the given colour for the second.
        clignotement = Tween.Number(0, 1, 2 * clin, part => Teindre(part < 0.5f ? Teinte.Bleu : teinte), owner: this).Loop();
    }

    public void StopPreviewLegendaire()
    {
        clignotement?.Kill();
        Teindre(Teinte.Bleu);
    }

    /// <summary>Its last look for this reward, at once.</summary>
    public void Achever(int restantes)
    {
        // Leaves clickable as it was: DoAnimeComplete_2 reads it right afterwards to decide
        // whether the button must be forced in. Killing the tweens also keeps a pending one from
        // undoing the final look.
        corps.KillTweens();
        glow.KillTweens();
        Ecrire(restantes);
        corps.Scale = Vector2.One;
        glow.Alpha = 0;
        vibre = true;
    }

    public void Effacer()
    {
        Arreter();
        // Ends a blink left from the previous reward, which would go on colouring the emptied
        // button.
        StopPreviewLegendaire();
        corps.Scale = glow.Scale = Vector2.Zero;
        glow.Alpha = 0;
        bouton.Texte = "";
    }

    private void Arreter()
    {
        corps.KillTweens();
        glow.KillTweens();
        corps.Look.Alpha = 1;
        clickable = vibre = false;
    }

    private void Ecrire(int restantes)
    {
        bouton.Texte = restantes > 0 ? Typo.Nombre(restantes) : Texte.NOBR(Textes.Ouvrir);
        // While a blink runs, only the text changes; a colour set here would be overwritten by the
        // motion.
        if (clignotement is null or { IsDone: true }) Teindre(restantes > 0 ? Teinte.Bleu : Teinte.Or);
    }

    private void Teindre(Teinte teinte)
    {
        // The blink calls this at each update although its colour changes just twice a turn, so
        // equal values are passed over.
        if (bouton.Teinte != teinte) bouton.Teinte = teinte;
    }
}
