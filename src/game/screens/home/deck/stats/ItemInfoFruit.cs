/*
 * Shows one InfoFruit as a tile with icon, title, value and gain, and opens its tooltip on a
 * click. Init must come first: it stores the row, prepares the count and resets the tooltip, and
 * UpdateElement then writes the text for the current mode. For an upgrade, Hide and Show make the
 * tile land and UpgradeProgress rewrites the text as the gain is counted in. ModeAmical and
 * ModeNormal switch between the tournament value and the card's own, and reach the tooltip as
 * well.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>A row of a card's numbers on its tile: cream on the sheet, large and dark in the summary of an upgrade.</summary>
public sealed class ItemInfoFruit : Element
{
    public const float FixedWidth = 424, FixedHeight = 104, BigScale = 1.6f;

    private const float left = 96, edge = 16, infoSpace = 44, glowDuration = 3, landingDuration = 0.215f;

    private readonly Image ImageFond = Frames.Row(FixedWidth, FixedHeight);
    private readonly Image ImageFondUpgrade = CreateLayer(Palette.AppleGreen);
    private readonly Image OverlayGlow = CreateLayer(Palette.White);
    private readonly Image ImageIcone = Icons.Create("", 64).CenteredOn(Align.Left, 52, 3);
    private readonly Label TexteTitre = TextPresets.Soft().AlignedLeft().At(Align.Left, left, 22);
    private readonly Label TexteTexte = TextPresets.Brown(size: Theme.NameText).AlignedLeft().At(Align.Left, left, -14);
    private readonly Badge boutonInfos = new Badge(Badge.Blue, 48) { Text = "i" }.CenteredOn(Align.Right, -36, 3);
    private readonly BoutonSpriteTuned button;
    /// <summary>
    /// Null until the first opening, and again after each Init.
    /// </summary>
    private InfobulleInfoFruit? infobulle;
    /// <summary>
    /// Null when the row has no gain or is not made of plain numbers; the text is then not counted
    /// up.
    /// </summary>
    private GainText? count;
    private bool _modeAmical;

    public ItemInfoFruit() : base("stat")
    {
        Size = new(FixedWidth, FixedHeight);
        Add(ImageFond.With(ImageFondUpgrade, ImageIcone, TexteTitre, TexteTexte, boutonInfos, OverlayGlow));
        button = ImageFond.Attach(new BoutonSpriteTuned { OnClick = Toggle, SonAuClick = (_IDSon.BoutonPositif, 1) });
    }

    public InfoFruit InfoFruit { get; private set; } = InfoFruit.Fixed(TypeInfo.texte, "");

    public bool IsModeBig { get; private set; }

    /// <summary>The row lies in another row's tooltip, which must stay open under its own.</summary>
    internal bool IsNested { get; init; }

    private uint Green => IsModeBig ? Palette.BrightGain : Palette.Gain;

    public ItemInfoFruit Init(InfoFruit infoFruit, bool big = false)
    {
        // Leaves 312 for the text, or 268 when the info badge takes its 44.
        var room = FixedWidth - left - edge - (infoFruit.HasInfos ? infoSpace : 0);
        InfoFruit = infoFruit;
        count = infoFruit.IsUpgradable ? GainText.Read(infoFruit) : null;
        ImageIcone.Source = HelperInfosFruits.GetIconeType(infoFruit.Type);
        TexteTitre.OnOneLine(room).Text = infoFruit.Titre;
        TexteTexte.OnOneLine(room);
        button.clickable = boutonInfos.Active = infoFruit.HasInfos;
        // The old bubble holds the previous row's details; with null here, OpenInfo builds a new
        // one.
        infobulle?.DestroyNow();
        infobulle = null;
        // The flag only switches the big look on: a tile that is already big stays so after an
        // Init without it.
        if (big) ModeBig();
        ModeNormal();
        return this;
    }

    public void ModeBig()
    {
        IsModeBig = true;
        Scale = new(BigScale);
        ImageFond.Source = "frames/well";
        ImageFondUpgrade.Tint = Palette.Mauve;
        TexteTitre.Style = TextPresets.OnColor with { Color = Palette.Caption };
        TexteTexte.Style = TextPresets.OnColor;
        UpdateElement();
    }

    public void ModeAmical() => Toggle(friendly: true);

    public void ModeNormal() => Toggle(friendly: false);

    public void UpdateElement()
    {
        // The tournament value comes first and shows no gain. Otherwise a value of 100 with a gain
        // of 10 reads "100 +10", or on a big tile that can count, "110 (+10)".
        TexteTexte.Text = _modeAmical ? InfoFruit.ValeurAmical
            : !InfoFruit.IsUpgradable ? InfoFruit.Valeur
            : IsModeBig && count is not null ? count.WriteFinal(Green)
            : $"{InfoFruit.Valeur} {TextPresets.Colorize(InfoFruit.ValeurUpgrade!, Green)}";
        if (_modeAmical) infobulle?.ModeAmical();
        else infobulle?.ModeNormal();
    }

    /// <param name="perc">From 0 to 100: how much of the gain is in the value already.</param>
    public void UpgradeProgress(float perc)
    {
        // Halfway through a gain of 10 on 100 this reads "105 +5". At the end a big tile shows the
        // whole gain again in brackets, a small one just 110.
        if (count is not null) TexteTexte.Text = IsModeBig && perc >= 100 ? count.WriteFinal(Green) : count.WriteProgress(perc, Green);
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
        // Clicks stay off after landing; in this class only Init sets them again.
        button.clickable = false;
        SoundManager.CallSound(_IDSon.PopFruit, 0.65f);
        OverlayGlow.Alpha = 0.6f;
        OverlayGlow.FadeTo(0, landingDuration, Ease.OutFlash).After(0.1f);
        Scale = new(3);
        // Lands at the size of the current mode, so Init or ModeBig has to come before Show.
        this.ScaleTo(IsModeBig ? BigScale : 1, landingDuration, Ease.OutFlash);
        this.FadeAllTo(1, landingDuration, Ease.OutFlash);
    }

    public void HideInfo()
    {
        infobulle?.Hide();
        button.Amplitude = 0.02f;
    }

    /// <summary>
    /// Lies over the tile without taking input, so that clicks still reach the button.
    /// </summary>
    private static Image CreateLayer(uint color) =>
        new Image("frames/glow") { Fill = Fill.Sliced, Tint = color, Alpha = 0, TakesInput = false }.FillParent(4, 8, 4, 4);

    private void Toggle(bool friendly)
    {
        _modeAmical = friendly;
        // Stops the endless loop from an earlier call before the alpha is reset, or it would go on
        // in tournament mode, where no gain is shown.
        ImageFondUpgrade.KillTweens();
        ImageFondUpgrade.Alpha = 0;
        if (!friendly && InfoFruit.IsUpgradable) ImageFondUpgrade.FadeTo(0.35f, glowDuration).Loop(backAndForth: true);
        UpdateElement();
    }

    private void Toggle()
    {
        // Read before CloseInfoBulles, which may close this very bubble; read after it, a second
        // click would open the bubble again. A nested tile skips that call to keep the bubble
        // around it open.
        var isOpen = infobulle is { IsOpen: true };
        if (!IsNested) FicheInfosFruit.CloseInfoBulles();
        if (isOpen) HideInfo();
        else OpenInfo();
    }

    private void OpenInfo()
    {
        // Built on the first opening and kept for the next. The ! holds because the button is
        // clickable only when the row has details.
        if (infobulle is null) Add(infobulle = new InfobulleInfoFruit(InfoFruit.SousInfos!).CenteredOn(Align.Top, 0, -12));
        FicheInfosFruit.InfoBulleOpen();
        infobulle.Show();
        button.Amplitude = 0;
    }
}
