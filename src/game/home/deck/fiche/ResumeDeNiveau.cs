/*
 * Presents the new level and strength of an upgraded fighter, worked out from its record as it
 * stood before the upgrade. The constructor computes both percentages and hides the two blocks;
 * Defiler then brings in the level, next the strength, and counts the percentage up through
 * SceneDUpgrade.Compter, which feeds Montrer. That count runs on the host passed in, and the
 * closing pulse of the percentage loops on after Defiler has returned.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>Beside an upgraded fighter: its new level, then its strength, which counts up.</summary>
internal sealed class ResumeDeNiveau : Element
{
    private const float largeur = 480;

    private readonly Label niveau, pourcent;
    private readonly Column competence;
    private readonly int avant, gain;

    /// <param name="carte">As it was before.</param>
    public ResumeDeNiveau(ModelFruitJoueur carte) : base("niveau")
    {
        avant = Amelioration.GetPerc(carte, carte.niv);
        // The record still holds the old level, so niv + 1 is the one just reached: with 110
        // before and 121 after, gain is 11.
        gain = Amelioration.GetPerc(carte, carte.niv + 1) - avant;
        niveau = Typo.Or(Textes.NiveauNiv.Avec("niv", carte.niv + 1), Theme.TexteJouer).SurUneLigne(largeur).A(Align.Center, 0, 130);
        pourcent = Typo.Blanc(taille: 96);
        var titre = $"{Textes.Pouvoir} <size=80%>{Typo.Colorer($"(+{Typo.Nombre(gain)}%)", Palette.GainVif)}</size>";
        competence = new Column { Typo.Blanc(titre, Theme.TexteSection).SurUneLigne(largeur), pourcent }.A(Align.Center, 0, -60);
        niveau.Active = competence.Active = false;
        this.Avec(niveau, competence);
        Montrer(0);
    }

    public IEnumerator<Wait> Defiler(Component hote)
    {
        Surgir(niveau);
        yield return Wait.For(0.7f);

        Surgir(competence);
        yield return Wait.For(0.5f);

        SoundManager.CallSound(_IDSon.Unpetitnom, 0.35f);
        pourcent.TintTo(Palette.JaunePur, 1);
        new Sequence(pourcent).Add(pourcent.ScaleTo(1.18f, 0.9f)).Add(pourcent.ScaleTo(1.5f, 0.1f)).Add(pourcent.ScaleTo(1.18f, 0.1f))
            .Start();
        yield return hote.Run(SceneDUpgrade.Compter(1, Montrer));

        new Sequence(pourcent)
            .Add(pourcent.TintTo(Palette.Blanc, 0.5f)).Together(pourcent.ScaleTo(1, 0.5f)).Pause(0.5f)
            .Add(pourcent.TintTo(Palette.JaunePur, 0.5f)).Together(pourcent.ScaleTo(1.18f, 0.5f)).Pause(0.5f)
            .Start().After(0.1f).Loop();
    }

    private static void Surgir(Element mots)
    {
        SoundManager.CallSound(_IDSon.PopFruit, 0.65f);
        mots.Look.Alpha = 0;
        mots.FadeAllTo(1, 0.1f);
        mots.Jaillir(duree: 0.2f);
    }

    /// <summary>
    /// The cast drops the fraction: from 110 with a gain of 11, a perc of 50 gives 115.5, shown as
    /// 115, and 100 gives the full 121.
    /// </summary>
    private void Montrer(float perc) => pourcent.Text = $"{Typo.Nombre((int)(avant + perc / 100 * gain))}%";
}
