/*
 * Shows one fact with its icon, title and value, and opens a bubble of further facts when it has
 * any. Init loads the fact and ends in ModeNormal; both mode methods lead to UpdateElement, which
 * picks the wording. A click runs the Basculer without parameters, which opens or shuts the
 * bubble, while the overload with a flag changes which value is shown. Hide, Show and
 * UpgradeProgress serve an animated entrance and a running count.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>A row of a card's numbers on its tile: cream on the sheet, large and dark in the summary of an upgrade.</summary>
public sealed class ItemInfoFruit : Element
{
    public const float Largeur = 424, Hauteur = 104, EchelleBig = 1.6f;

    private const float gauche = 96, bord = 16, placeDuI = 44, respiration = 3, arrivee = 0.215f;

    private readonly Image ImageFond = Cadres.Ligne(Largeur, Hauteur);
    private readonly Image ImageFondUpgrade = Calque(Palette.VertPomme);
    private readonly Image OverlayGlow = Calque(Palette.Blanc);
    private readonly Image ImageIcone = Icones.Creer("", 64).CentreSur(Align.Left, 52, 3);
    private readonly Label TexteTitre = Typo.Doux().AGauche().A(Align.Left, gauche, 22);
    private readonly Label TexteTexte = Typo.Brun(taille: Theme.TexteNom).AGauche().A(Align.Left, gauche, -14);
    private readonly Pastille boutonInfos = new Pastille(Pastille.Bleue, 48) { Texte = "i" }.CentreSur(Align.Right, -36, 3);
    private readonly BoutonSpriteTuned bouton;
    private InfobulleInfoFruit? infobulle;
    private CompteDuGain? compte;
    private bool _modeAmical;

    public ItemInfoFruit() : base("stat")
    {
        Size = new(Largeur, Hauteur);
        Add(ImageFond.Avec(ImageFondUpgrade, ImageIcone, TexteTitre, TexteTexte, boutonInfos, OverlayGlow));
        bouton = ImageFond.With(new BoutonSpriteTuned { OnClick = Basculer, SonAuClick = (_IDSon.BoutonPositif, 1) });
    }

    public InfoFruit InfoFruit { get; private set; } = InfoFruit.Fixe(TypeInfo.texte, "");

    public bool IsModeBig { get; private set; }

    /// <summary>The row lies in another row's tooltip, which must stay open under its own.</summary>
    internal bool Imbrique { get; init; }

    private uint Vert => IsModeBig ? Palette.GainVif : Palette.Gain;

    public ItemInfoFruit Init(InfoFruit infoFruit, bool big = false)
    {
        // Leaves 424 - 96 - 16 = 312 for the text, or 268 when the "i" takes its 44.
        var place = Largeur - gauche - bord - (infoFruit.HasInfos ? placeDuI : 0);
        InfoFruit = infoFruit;
        compte = infoFruit.IsUpgradable ? CompteDuGain.Lire(infoFruit) : null;
        ImageIcone.Source = HelperInfosFruits.GetIconeType(infoFruit.Type);
        TexteTitre.SurUneLigne(place).Text = infoFruit.Titre;
        TexteTexte.SurUneLigne(place);
        bouton.clickable = boutonInfos.Active = infoFruit.HasInfos;
        // The old bubble holds the previous fact's rows; with the field null, the next opening
        // builds a new one.
        infobulle?.DestroyNow();
        infobulle = null;
        if (big) ModeBig();
        // Comes last because it writes the value and starts the pulse from the fact and size set
        // above.
        ModeNormal();
        return this;
    }

    public void ModeBig()
    {
        IsModeBig = true;
        Scale = new(EchelleBig);
        ImageFond.Source = "cadres/creux";
        ImageFondUpgrade.Tint = Palette.Mauve;
        TexteTitre.Style = Typo.SurCouleur with { Color = Palette.Legende };
        TexteTexte.Style = Typo.SurCouleur;
        UpdateElement();
    }

    public void ModeAmical() => Basculer(amical: true);

    public void ModeNormal() => Basculer(amical: false);

    public void UpdateElement()
    {
        // The friendly value comes first, then the plain value of a fact without a gain. A big row
        // with a count shows the count's end; otherwise both values stand side by side, the second
        // in green.
        TexteTexte.Text = _modeAmical ? InfoFruit.ValeurAmical
            : !InfoFruit.IsUpgradable ? InfoFruit.Valeur
            : IsModeBig && compte is not null ? compte.Arrive(Vert)
            : $"{InfoFruit.Valeur} {Typo.Colorer(InfoFruit.ValeurUpgrade!, Vert)}";
        if (_modeAmical) infobulle?.ModeAmical();
        else infobulle?.ModeNormal();
    }

    /// <param name="perc">From 0 to 100: how much of the gain is in the value already.</param>
    public void UpgradeProgress(float perc)
    {
        // At 100 a big row takes the same text as UpdateElement, so a later refresh does not
        // change it. Without a count the text is left alone.
        if (compte is not null) TexteTexte.Text = IsModeBig && perc >= 100 ? compte.Arrive(Vert) : compte.EnRoute(perc, Vert);
    }

    /// <summary>Waits unseen for its turn.</summary>
    public void Hide()
    {
        Scale = new(2);
        Look.Alpha = 0;
    }

    /// <summary>Lands in its place.</summary>
    public void Show()
    {
        // Only Init makes the row clickable again.
        bouton.clickable = false;
        SoundManager.CallSound(_IDSon.PopFruit, 0.65f);
        OverlayGlow.Alpha = 0.6f;
        OverlayGlow.FadeTo(0, arrivee, Ease.OutFlash).After(0.1f);
        Scale = new(3);
        this.ScaleTo(IsModeBig ? EchelleBig : 1, arrivee, Ease.OutFlash);
        this.FadeAllTo(1, arrivee, Ease.OutFlash);
    }

    public void HideInfo()
    {
        infobulle?.Hide();
        bouton.Amplitude = 0.02f;
    }

    private static Image Calque(uint couleur) =>
        new Image("cadres/lueur") { Fill = Fill.Sliced, Tint = couleur, Alpha = 0, TakesInput = false }.FillParent(4, 8, 4, 4);

    private void Basculer(bool amical)
    {
        _modeAmical = amical;
        // The pulse loops without end, so it is stopped before Alpha is reset; otherwise it would
        // go on under the friendly value.
        ImageFondUpgrade.KillTweens();
        ImageFondUpgrade.Alpha = 0;
        if (!amical && InfoFruit.IsUpgradable) ImageFondUpgrade.FadeTo(0.35f, respiration).Loop(backAndForth: true);
        UpdateElement();
    }

    private void Basculer()
    {
        // Read before anything is closed: Hide clears Ouverte at once, so a later reading could
        // reopen the bubble that this click should shut.
        var ouverte = infobulle is { Ouverte: true };
        if (!Imbrique) FicheInfosFruit.CloseInfoBulles();
        if (ouverte) HideInfo();
        else OpenInfo();
    }

    private void OpenInfo()
    {
        // Built on the first opening and kept until Init. SousInfos is expected because clickable
        // follows HasInfos, and Add comes before Show, which needs the parent.
        if (infobulle is null) Add(infobulle = new InfobulleInfoFruit(InfoFruit.SousInfos!).CentreSur(Align.Top, 0, -12));
        FicheInfosFruit.InfoBulleOpen();
        infobulle.Show();
        bouton.Amplitude = 0;
    }
}
