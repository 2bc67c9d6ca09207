/*
 * Plays the wait before a precious card as a coroutine. Tourner resets the state and ramps vitesse
 * from 0.1 to 1; on each update Toupie adds to tours and derives from both values the card's
 * width, its whiteness, the halo and the rings. When the ramp ends, or Abreger completes it, the
 * flash is lit and the card and its light fade out.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home.Battle;

/// <summary>The wait for a legendary or a mushroom: a card, face down, spins ever faster in a growing light.</summary>
public sealed class CarteQuiTourne : Element
{
    private const float dureeElan = 2.5f, toursParSeconde = 5;

    private readonly Element carte = new("carte"), lumiere = new("lumiere");
    private readonly Image dos = new Image("ui/carte-dos").De(330, 420), halo = Cadres.Halo(700), eclair = Cadres.Halo(2400);
    private readonly Image[] anneaux = [Icones.Creer("ouverture/anneau", 1100), Icones.Creer("ouverture/anneau", 1100)];
    private Motion? elan;
    private float vitesse, tours;

    public CarteQuiTourne() : base("carte-qui-tourne")
    {
        this.Avec(lumiere.Avec(halo).Avec(anneaux), carte.Avec(dos), eclair).Add(new Toupie());
        Active = false;
    }

    /// <summary>Over when the real card is to appear; the spinning one is then still fading.</summary>
    public IEnumerator<Wait> Tourner(TypeCarte rarete)
    {
        // Also drops the pending fade of an earlier run, whose end would hide this one.
        Cacher();
        // Reset before activation, because Toupie draws from these values as soon as it is
        // enabled.
        vitesse = tours = 0;
        Active = true;
        halo.Tint = anneaux[0].Tint = anneaux[1].Tint = HelperImagesFruits.GetCouleurRarete(rarete);
        lumiere.Look.Alpha = 1;
        eclair.Alpha = 0;
        SoundManager.CallSound(_IDSon.GainCarteLegendaire, 1, StopMusic: true);
        AppartitionSprite(isChampi: rarete == TypeCarte.CHAMPIGNON);
        // The eased ramp averages 0.4, so the card makes about 0.4 * 5 * 2.5 = 5 turns.
        yield return elan = Tween.Number(0.1f, 1, dureeElan, part => vitesse = part, Ease.InQuad, this);

        eclair.FadeTo(1, 0.4f, Ease.InQuad).Then(() => eclair.FadeTo(0, 0.5f));
        yield return Wait.For(0.2f);

        // Counted from the start of the flash, the coroutine ends at 0.5 s, the flash at 0.9 s and
        // this fade at 1 s, so Cacher does not cut the flash short.
        carte.FadeAllTo(0, 0.8f, Ease.OutCubic).Then(Cacher);
        yield return lumiere.FadeAllTo(0, 0.3f);
    }

    /// <summary>Goes straight to the flash.</summary>
    public void Abreger() => elan?.Complete();

    public void Cacher()
    {
        foreach (var partie in (Element[])[this, carte, lumiere, eclair]) partie.KillTweens();
        Active = false;
    }

    private void AppartitionSprite(bool isChampi)
    {
        carte.Scale = new(0.5f);
        carte.Y = -140;
        carte.Look.Alpha = 0;
        carte.ScaleTo(isChampi ? 1.2f : 1, 0.3f, Ease.OutBack);
        carte.MoveYTo(70, 0.2f, Ease.OutSine).Then(() => carte.MoveYTo(0, 0.1f, Ease.InSine));
        carte.FadeAllTo(1, 0.4f);
    }

    private sealed class Toupie : Component<CarteQuiTourne>
    {
        protected override void OnEnable() => OnUpdate();

        protected override void OnUpdate()
        {
            var vitesse = Owner.vitesse;
            var tours = Owner.tours += vitesse * toursParSeconde * Time.Delta;
            // The width falls to 0 twice per turn: 1 at tours 0, 0 at 0.25, 1 again at 0.5.
            Owner.dos.Scale = new(MathF.Abs(MathF.Cos(tours * MathF.Tau)), 1);
            // The cube keeps the white for the end: at half speed it is only 0.125.
            Owner.dos.Look.Flash = vitesse * vitesse * vitesse;
            Owner.halo.Scale = new(1 + vitesse);

            // Rings of light close in on it, one after the other.
            for (var i = 0; i < Owner.anneaux.Length; i++)
            {
                // With two rings the second runs half a lap behind: at tours 0.25 they stand at
                // 0.25 and 0.75.
                var chemin = (tours + (float)i / Owner.anneaux.Length) % 1;
                Owner.anneaux[i].Scale = new(1 - 0.75f * chemin);
                // The sine is 0 at both ends of the path, which hides the jump back to full size.
                Owner.anneaux[i].Alpha = MathF.Sin(chemin * MathF.PI) * Math.Min(1, 3 * vitesse);
            }
        }
    }
}
