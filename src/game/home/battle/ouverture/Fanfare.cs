/*
 * Announces a new card with a banner, two trumpets and confetti. Sonner starts from a clean state
 * through Taire, then widens the mask while the trumpets slide outwards. Replier plays this
 * backwards and returns the banner's motion for the caller to wait on, but leaves the element
 * active; Taire is what switches it off.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>For a card that is new: a banner unrolls between two trumpets, under confetti.</summary>
public sealed class Fanfare : Element
{
    private const float largeur = 980, ecart = 340;

    /// <summary>
    /// The ribbon is clipped to this zone, so animating its width from 0 unrolls the banner without
    /// stretching it.
    /// </summary>
    private readonly Element masque = Disposition.Zone(0, 260);
    private readonly Etiquette bandeau = Etiquette.Ruban("", 740);
    private readonly Element[] trompettes = [Trompette(), Trompette()];
    private readonly Particles[] confettis = [Eclats.Creer(Eclats.Confettis), Eclats.Creer(Eclats.Confettis)];

    public Fanfare() : base("fanfare")
    {
        bandeau.Scale = new(1.3f);
        masque.Avec(bandeau).Add(new Mask());
        confettis[0].Position = new(-ecart - 60, 200);
        confettis[1].Position = new(ecart + 60, 200);
        this.Avec(trompettes).Avec(masque).Avec(confettis);
        Active = false;
    }

    public void Sonner(bool isChampi)
    {
        // Ends a Replier still under way, whose tweens would fold the banner up again.
        Taire();
        Active = true;
        bandeau.Texte = isChampi ? Textes.NouveauChampi : Textes.NouveauFruit;
        masque.Width = 0;
        masque.SizeTo(new(largeur, masque.Height), 0.6f, Ease.OutBack);
        foreach (var (rang, trompette) in trompettes.Index())
        {
            // Serves as side and as mirror: the first trumpet goes to X -340 with a scale of (-1,
            // 1), the second to 340 unmirrored.
            var cote = rang == 0 ? -1 : 1;
            trompette.Position = new(0, 150);
            trompette.Scale = Vector2.Zero;
            trompette.MoveXTo(cote * ecart, 0.5f, Ease.OutBack);
            trompette.ScaleTo(new Vector2(cote, 1), 0.5f);
            // Undoes the fade to 0 that Replier leaves behind.
            trompette.FadeAllTo(1, 0.5f);
            confettis[rang].Play();
        }
    }

    /// <returns>The banner rolling up.</returns>
    public Motion Replier()
    {
        foreach (var (rang, trompette) in trompettes.Index())
        {
            trompette.MoveXTo(0, 0.2f);
            trompette.ScaleTo(0, 0.2f);
            trompette.FadeAllTo(0, 0.2f);
            confettis[rang].Stop();
        }

        // At 0.3 s this outlasts the trumpets' 0.2 s, so they are folded away when it ends.
        return masque.SizeTo(new(0, masque.Height), 0.3f, Ease.InBack);
    }

    public void Taire()
    {
        masque.KillTweens();
        foreach (var trompette in trompettes) trompette.KillTweens();
        Active = false;
    }

    private static Element Trompette()
    {
        var image = Icones.Creer("ouverture/trompette", 340);
        image.Add(new Bercement { Periode = 0.5f, Angle = 3, Souffle = new(0.04f) });
        // The outer element takes the sliding and mirroring, which leaves the image to its
        // rocking.
        return new Element("trompette").Avec(image);
    }
}
