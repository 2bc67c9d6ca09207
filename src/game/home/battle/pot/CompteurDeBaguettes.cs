/*
 * Shows the player's wand total and plays gains and losses on it. On a gain, LanceBaguettes writes
 * the total without the coming wands, then each Lancer flies one icon to the counter, where Impact
 * raises the number or shows that it is full. On a loss, DoAnimBaguettesPerdues runs Decompter and
 * Perdre side by side on moteur. The totals are only read from ModelJoueur, so the model must
 * already hold the new amount when a gain is launched.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>The player's wands: those of a match fly into it, lost ones run out of it.</summary>
public sealed class CompteurDeBaguettes : Element
{
    private const float intervalClignotement = 0.12f;
    private const int NbIterations = 8;

    private readonly Image spFondEncartPoints = new Image("cadres/compteur") { Fill = Fill.Sliced, TakesInput = false }.FillParent(left: 24);
    private readonly Image parentBaguette = Icones.Creer(Icones.Baguette, 84).CentreSur(Align.Left, 36, 2);
    private readonly Image GlowBaguette = Cadres.Halo(260, Palette.Soleil).CentreSur(Align.Left, 36);
    private readonly Label nbPoints = Typo.Blanc(taille: Theme.TexteNom).SurUneLigne(150).A(Align.Center, 10, 1);
    private readonly Label txtMaximum = Typo.Blanc(Textes.Plein, Theme.TexteNom).En(Palette.Alerte).CentreSur(Align.Left, 36);
    private readonly Particles fxBaguette = Eclats.Creer(Eclats.Gerbe(Palette.Soleil, 8) with { Speed = (2, 5), Scale = (0.3f, 0.7f) });
    private readonly Particles fxBaguetteNeg = Eclats.Creer(Eclats.Gerbe(Palette.Rouge, 8) with { Speed = (2, 5), Scale = (0.3f, 0.7f) });
    private readonly InfobulleBaguettes Infobulle = new();
    private readonly Moteur moteur = new();

    /// <summary>Wands on their way that the counter has room for.</summary>
    private int enVol;

    /// <summary>
    /// blockPointstxt holds MajPoints back from a launch to its first landing; aRougi limits the
    /// overflow alarm to one per launch; isLoosing tells Reprendre that a loss did not play to its
    /// end.
    /// </summary>
    private bool blockPointstxt, aRougi, isLoosing;

    public CompteurDeBaguettes() : base("baguettes")
    {
        Size = new(300, Theme.HauteurCompteur);
        GlowBaguette.Alpha = 0;
        txtMaximum.Scale = default;
        spFondEncartPoints.Look.FlashColor = Palette.RougeSang;
        var info = Bouton.Info(() => Expliquer()).CentreSur(Align.Right, -30);
        Infobulle.X = Width / 2 - 30;
        Infobulle.Y = Height / 2;
        this.Avec(spFondEncartPoints, GlowBaguette, parentBaguette, nbPoints, txtMaximum, info, Infobulle).Add(moteur);
        Add(new Element("eclats") { fxBaguette, fxBaguetteNeg }.CentreSur(Align.Left, 36));
    }

    /// <summary>
    /// Does nothing between a launch and the first landing, otherwise the total already in the
    /// model would give the gain away before the wands arrive.
    /// </summary>
    public void MajPoints()
    {
        if (!blockPointstxt) Ecrire(ModelJoueur.magic_point_affichage);
    }

    /// <param name="pendant">Seconds after which it closes by itself; without them it waits for a click.</param>
    public void Expliquer(float? pendant = null)
    {
        Infobulle.OpenInfobulle();
        // An earlier timed closing must go first, or it would shut the bubble that has just been
        // reopened.
        moteur.Cancel(Infobulle.CloseInfobulle);
        if (pendant is { } secondes) moteur.After(secondes, Infobulle.CloseInfobulle);
    }

    /// <summary>When the page wakes up.</summary>
    /// <returns>True when it fell asleep in the middle of a loss.</returns>
    public bool Reprendre()
    {
        var interrompu = isLoosing;
        isLoosing = false;
        // A routine cut between the two halves of a blink would leave the frame red.
        Rougir(false);
        return interrompu;
    }

    /// <param name="delai">They wait for a sheet or a pot to get out of the way.</param>
    /// <param name="gaspillage">How many of them find the counter full.</param>
    public void LanceBaguettes(int nb, bool delai, int gaspillage)
    {
        if (nb <= 0) return;

        blockPointstxt = true;
        aRougi = false;
        // With a total of 12, nb 5 and gaspillage 2, enVol is 3 and the counter falls to 9; three
        // landings bring it to 10, 11 and 12, and the last two overflow.
        enVol = nb - gaspillage;
        Ecrire(ModelJoueur.magic_point_affichage - enVol);
        for (var i = 0; i < nb; i++) Lancer(rang: nb <= 3 ? i : VisualRandom.Between(0, 1.25f), delai);
    }

    public void DoAnimBaguettesPerdues()
    {
        var perdues = ActionsMenu.validerBonusCombat_PerteBaguette;
        var pas = perdues switch { < 16 => 0.1f, <= 50 => 0.05f, _ => 0.015f };
        SoundManager.CallSound(_IDSon.BaguetteNeg);
        // Raised before the test of moteur.Running: if the loss cannot be played now, Reprendre
        // still reports it and its caller can bring the display up to date.
        isLoosing = true;
        if (!moteur.Running) return;

        moteur.StopRoutines();
        moteur.Run(Decompter(perdues, pas));
        // Enough blinks to cover the countdown: 20 lost wands at 0.05 s take 1 s, 1 / 0.24 gives
        // 4, and the added one makes 5 blinks, or 1.2 s.
        moteur.Run(Perdre(fois: (int)(pas * perdues / (2 * intervalClignotement)) + 1));
    }

    private void Ecrire(int nombre) => nbPoints.Text = Typo.Nombre(Math.Max(0, nombre));

    private void Rougir(bool rouge) => spFondEncartPoints.Look.Flash = rouge ? 1 : 0;

    private void Lancer(float rang, bool delai)
    {
        const float grande = 0.6f, petite = 0.3f;

        var apparition = delai ? 1.35f : 0;
        var depart = (delai ? 1.8f : 0.5f) + rang * 0.75f;
        var baguette = Icones.Creer(Icones.Baguette, 280);
        Add(baguette);
        baguette.WorldPosition = HomeCombatSprite.instance!.Contenu.Centre;
        baguette.Scale = default;

        var ecart = new Vector2(VisualRandom.Between(-1.25f, 1.25f), VisualRandom.Between(-0.35f, 0.35f)) * Theme.UniteMonde;
        baguette.ScaleTo(grande, 0.2f, Ease.OutBack).After(apparition);
        baguette.MoveTo(baguette.Position + ecart, 0.25f, Ease.OutExpo).After(apparition + rang * 0.1f);
        baguette.ScaleTo(petite, 0.38f).After(depart);
        // parentBaguette.X counts from the left edge and the target from the centre: 36 - 150
        // gives -114.
        baguette.MoveTo(new Vector2(parentBaguette.X - Width / 2, 0), 0.275f).After(depart).Then(() =>
        {
            baguette.Destroy();
            Impact();
        });
    }

    private void Impact()
    {
        parentBaguette.Sursauter(1.13f, duree: 0.15f);
        blockPointstxt = false;
        if (enVol > 0) Accueillir();
        else Deborder();
        Ecrire(ModelJoueur.magic_point_affichage - Math.Max(0, enVol));
    }

    private void Accueillir()
    {
        enVol--;
        fxBaguette.Play();
        GlowBaguette.KillTweens();
        new Sequence(GlowBaguette).Add(GlowBaguette.FadeTo(0.825f, 0.2f)).Add(GlowBaguette.FadeTo(0, 0.2f)).Start();
        SoundManager.CallSound(_IDSon.BaguettePos);
    }

    /// <summary>
    /// The word stands where the icon is, so the icon is hidden until the word has shrunk again. A
    /// further landing kills the pending tweens and starts the second over, and the new chain gives
    /// the icon back.
    /// </summary>
    private void Deborder()
    {
        fxBaguetteNeg.Play();
        parentBaguette.Alpha = 0;
        txtMaximum.KillTweens();
        txtMaximum.ScaleTo(1, 0.1f);
        txtMaximum.ScaleTo(0, 0.1f).After(1).Then(() => parentBaguette.Alpha = 1);
        if (aRougi) return;

        aRougi = true;
        SoundManager.CallSound(_IDSon.BaguetteNeg);
        if (moteur.Running) moteur.Run(Clignoter(NbIterations, eclats: false));
    }

    /// <summary>
    /// Shows what is still to be lost, from perdues down to 1, and then hands over to MajPoints for
    /// the total.
    /// </summary>
    private IEnumerator<Wait> Decompter(int perdues, float pas)
    {
        for (var reste = perdues; reste > 0; reste--)
        {
            Ecrire(reste);
            yield return Wait.For(pas);
        }

        MajPoints();
    }

    private IEnumerator<Wait> Perdre(int fois)
    {
        // Waits for the last blink, so isLoosing falls only when the loss has been played to its
        // end.
        yield return moteur.Run(Clignoter(fois, eclats: true));

        isLoosing = false;
    }

    private IEnumerator<Wait> Clignoter(int fois, bool eclats)
    {
        for (var i = 0; i < fois; i++)
        {
            if (eclats) fxBaguetteNeg.Play();
            Rougir(true);
            yield return Wait.For(intervalClignotement);

            Rougir(false);
            yield return Wait.For(intervalClignotement);
        }
    }

    private sealed class Moteur : Component;
}
