/*
 * Draws one row of a farm in one of two forms, told apart by zp: a hired worker with a gauge and
 * an upgrade button, or a greyed one with a hire button. Init sets the first form and InitAchat
 * the second; both store zp before Habiller, which reads it to switch the parts. A press on
 * upgrade goes through the worker's Upgrade, which is handed DoEffetUpgrade to play the glow and
 * the hit, and then tells the owner through change.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>One place of a farm: a worker on the way to the next milestone, or the offer to hire one.</summary>
internal sealed class ItemMine : Image
{
    private const float hauteur = 196, gauche = 190, largeurJauge = 300, largeurTexte = 390, largeurBouton = 280;
    /// <summary>
    /// Animation speeds: 0.5 for a place on offer, and 0.15 more for each milestone of a hired
    /// worker. With 4 milestones Init picks a speed between 1.205 and 1.295.
    /// </summary>
    private const float cadenceAuChomage = 0.5f, cadenceParPalier = 0.15f;

    private readonly Figurant banane = new Figurant(FruitNom.Bannane, 0.72f, versLaGauche: false).A(Align.BottomLeft, 40, 18);
    private readonly Image coup = Icones.Creer("effets/impact-jaune", 190).CentreSur(Align.Left, 100);
    private readonly Label nomNiv = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(largeurTexte).AGauche().A(Align.Left, gauche, 54);
    private readonly Label production = Typo.Gain().SurUneLigne(largeurTexte).AGauche().A(Align.Left, gauche, 6);
    private readonly Jauge barre = new Jauge(largeurJauge, Jauge.Or).A(Align.Left, gauche, -48);
    private readonly Label NextPalier = Typo.Or().SurUneLigne(84).AGauche().A(Align.Right, 94);
    private readonly Image Lueur = Cadres.Halo(110, Palette.Soleil).CentreSur(Align.Left);
    private readonly Bouton ameliorer, embaucher;
    /// <summary>
    /// Null while the row is an offer.
    /// </summary>
    private IACUniteProduction? zp;

    /// <param name="change">Told after an upgrade.</param>
    public ItemMine(Action embauche, Action change) : base(Cadres.LigneCreme, "ouvrier")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.LargeurContenu, hauteur);
        ameliorer = new("", Teinte.Or, AcheteUpgrade, largeurBouton, Theme.HauteurGrandBouton, repete: true) { Name = "ameliorer" };
        embaucher = new("", Teinte.Bleu, embauche, largeurBouton, Theme.HauteurGrandBouton) { Name = "embaucher" };
        // Both effects rest at scale zero, so nothing of them shows until an upgrade stretches
        // them.
        coup.Scale = Lueur.Scale = default;
        this.Avec(coup, banane, nomNiv, production, barre.Avec(Lueur, NextPalier));
        foreach (var bouton in (Bouton[])[ameliorer, embaucher]) Add(bouton.CentreSur(Align.Right, -20 - largeurBouton / 2, 2));

        void AcheteUpgrade()
        {
            zp?.Upgrade(DoEffetUpgrade);
            change();
        }
    }

    public void Init(IACUniteProduction ouvrier)
    {
        // Each load of the island brings new records of the same workers.
        if (zp?.Zone.Taille != ouvrier.Zone.Taille) Rythmer(VisualRandom.Between(0.605f, 0.695f) + ouvrier.NbPaliers * cadenceParPalier);
        // Comes after the test above, which needs the former worker: the random pace is drawn
        // again only for another zone size, not at each refresh. It also comes before Habiller,
        // which reads it.
        zp = ouvrier;
        Habiller();
        nomNiv.Text = Textes.NiveauCourtNiv.Avec("niv", ouvrier.NivActu);
        production.Text = Piments.ParMinute(ouvrier.ProductionActuelle);
        barre.Part = ouvrier.Avancement;

        // A next multiplier of 0 means that no milestone is left. Otherwise level 30 with a
        // milestone at 50 worth 2 reads "30/50" and "X2".
        var aUnPalier = ouvrier.NextMultiplicatorValue > 0;
        barre.Legende.Text = aUnPalier ? $"{Typo.Nombre(ouvrier.NivActu)}/{Typo.Nombre(ouvrier.NextMultiplicatorLvl)}" : "";
        NextPalier.Text = aUnPalier ? $"X{Typo.Nombre(ouvrier.NextMultiplicatorValue)}" : "";
        // At the last level the button stays in view but unavailable, with the Max text in place
        // of a price.
        ameliorer.Disponible = ouvrier.Upgradable && ModelIleAuxChampis.CanUpgrade(ouvrier.CoutUpgrade);
        if (ouvrier.Upgradable) ameliorer.Proposer(Textes.Ameliorer, ouvrier.CoutUpgrade);
        else ameliorer.Texte = Textes.Max;
    }

    /// <param name="place">Null hides it.</param>
    public void InitAchat(IleUniteProduction? place)
    {
        // Forgetting the worker makes Habiller choose the offer, and makes the next Init draw a
        // new pace.
        zp = null;
        Active = place is not null;
        if (place is null) return;

        Habiller();
        Rythmer(cadenceAuChomage);
        nomNiv.Text = Textes.AcheterUnOuvrier;
        production.Text = Piments.ParMinute(place.production_initiale);
        embaucher.Proposer(Textes.Embaucher, place.cout_deblocage, place.baguette_deblocage);
        // Hiring takes both currencies, so enough of one alone leaves the button unavailable.
        embaucher.Disponible = ModelJoueur.magic_point >= place.baguette_deblocage && ModelIleAuxChampis.CanUpgrade(place.cout_deblocage);
    }

    private void Habiller()
    {
        // Sets all that differs between the two forms on each call, since a row can go from one to
        // the other.
        var embauche = zp is not null;
        Active = true;
        Source = embauche ? Cadres.LigneCreme : "cadres/creux-creme";
        banane.Look.Grey = embauche ? 0 : 1;
        barre.Active = ameliorer.Active = embauche;
        embaucher.Active = !embauche;
        // An offer has no gauge below the text, so its two lines sit lower, around the middle of
        // the row.
        nomNiv.Y = embauche ? 54 : 26;
        production.Y = embauche ? 6 : -24;
    }

    private void Rythmer(float cadence) => banane.Get<Animator>()!.Speed = cadence;

    /// <summary>The faster a held button repeats, the larger and quicker it is.</summary>
    private void DoEffetUpgrade()
    {
        // The momentum widens the glow and shortens the hit: at 0 they are 0.35 and 0.3 s, at 1
        // they are 1.6 and 0.15 s. The glow's opacity follows the gauge instead, from 0.25 when
        // empty to 0.75 when full. Needs zp to be set.
        var elan = BoutonSpriteTunedLong.curAmpli;
        var part = zp!.Avancement;
        var largeur = elan * 1.25f + 0.35f;
        var eclat = part * 0.5f + 0.25f;

        // A held button can start this again before the last effect ends. The old tweens are
        // stopped first, and the new ones set out from the current width and opacity, so the glow
        // does not jump.
        Lueur.KillTweens();
        // Puts the glow at the tip of the filled part: a half-full gauge of 300 gives 150.
        Lueur.X = part * largeurJauge;
        Etirer(Lueur.Scale.X, largeur, 0.12f).After(0.1f).Then(() => Etirer(largeur, 0, 0.1f));
        Allumer(Lueur.Look.Alpha, eclat, 0.1f).Then(() => Allumer(eclat, 0, 0.2f).After(0.1f));

        coup.KillTweens();
        Tween.Number(0, 1, 0.45f / (elan * 1.5f + 1.5f), Frapper, Ease.OutQuad, coup);
        // The upgrade may have passed a milestone, so the pace is worked out again.
        Rythmer(VisualRandom.Between(0.625f, 0.675f) + zp.NbPaliers * cadenceParPalier);

        Motion Etirer(float de, float a, float duree) => Tween.Number(de, a, duree, x => Lueur.Scale = new(x, 1), owner: Lueur);

        Motion Allumer(float de, float a, float duree) => Tween.Number(de, a, duree, alpha => Lueur.Look.Alpha = alpha, owner: Lueur);

        void Frapper(float avance)
        {
            // Grows from half to full size while it fades, slowly at first: halfway, both scale
            // and opacity are 0.75.
            coup.Scale = new(0.5f + 0.5f * avance);
            coup.Look.Alpha = 1 - avance * avance;
        }
    }
}
