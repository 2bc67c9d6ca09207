/*
 * Draws one pack of a promotion as a card and runs its purchase. InitDatas stores the pack, its
 * promotion and its place, fills the card and follows both models' changes; UpdateDatas writes the
 * price on the button while the pack is on sale. A click passes through
 * ActionsBoutique.AchatPromo, whose outcome comes back to CompleteAchatOffre, where the card
 * either handles the failure or leaves the page. InitDatas has to come first, since UpdateDatas
 * and ClickOnMe do nothing on a card without data.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>
/// One pack of a promotion. With gems and flowers it is a standard pack; with only one of them a welcome pack, drawn larger.
/// </summary>
public sealed class Slot_PromoSolo : LimitedSlot
{
    private static readonly uint[] haloColors = [Palette.White, Palette.Ice, Palette.Sun];

    private readonly Image fondPromo = new Image { TakesInput = false }.FillParent(Edge, Edge, Edge, Edge);
    private readonly Image halo;
    private readonly Row stacks = new Row(8, "lots").CenteredOn(Align.Center, 0, 34);
    private readonly TextPlate NbVal = TextPlate.Red("", 280);
    private ModelOffreGems? datas;
    private ModelOffrePromo? dataPromo;

    public Slot_PromoSolo(int ID, float width) : base(ID, width, ItemPromo.FixedHeight)
    {
        halo = Frames.Halo(520);
        halo.Alpha = 0.55f;
        NbVal.CenteredOn(Align.Top, 270, -62).Rotation = 4;
        NbVal.Scale = new(1.2f);
        BoutonAchat = new Button("", ButtonColor.Green, ClickOnMe, width: 720, height: 140) { Name = "buy" }.CenteredOn(Align.Bottom, 0, 100);
        BoutonAchat.Caption.FontSize = Theme.CaptionText;
        var containsLabel = TextPresets.White(Texts.Contains, Theme.CaptionText).At(Align.Top, 0, -96);
        ParentSloty.With(fondPromo, halo, containsLabel, stacks, NbVal, BoutonAchat);
    }

    public Button BoutonAchat { get; }

    /// <summary>The pack's place in its promotion.</summary>
    public int idOffre { get; private set; }

    public void InitDatas(ModelOffreGems pack, ModelOffrePromo promo, ItemPromo item, int place)
    {
        datas = pack;
        dataPromo = promo;
        parentItem = item;
        idOffre = place;
        // The place picks the colour and is clamped to the array: place 0 is white, 1 ice, 2 sun,
        // and a place of 5 is sun again. A welcome pack gets sun whatever its place.
        halo.Tint = pack is { gems: > 0, droplets: > 0 } ? haloColors[Math.Clamp(place, 0, haloColors.Length - 1)] : Palette.Sun;
        ShowContents(pack);
        Follow(pack.OnChange, promo.OnChange);
    }

    /// <summary>Fades the promotion's picture in behind the pack; empty for none.</summary>
    public void ShowBackground(string image)
    {
        fondPromo.Source = image;
        fondPromo.Active = image != "";
        // The picture is already set here; a card that is not on a stage skips the fade and keeps
        // its present alpha.
        if (fondPromo.Stage is null) return;

        fondPromo.Alpha = 0;
        fondPromo.FadeTo(1, 0.2f);
    }

    public override void UpdateDatas()
    {
        if (datas is not null && ShowIfOnSale(datas.actif, datas.prix)) BoutonAchat.Text = Wording.Price(datas);
    }

    private void ShowContents(ModelOffreGems pack)
    {
        var isStandard = pack is { gems: > 0, droplets: > 0 };
        stacks.Clear();
        if (pack.gems > 0) stacks.Add(ItemStack.Gems(pack));
        if (pack.droplets > 0) stacks.Add(ItemStack.Flowers(pack));
        // Joins the welcome pack's only stack to the pot that follows it.
        if (!isStandard) stacks.Add(TextPresets.Gold("+", Theme.PlayText));
        if (pack.pot_quant > 0)
            stacks.Add(ItemStack.Pot(pack.pot_type, isStandard && pack.pot_quant >= 2 ? TextPresets.Times(pack.pot_quant) : ""));
        if (isStandard && pack.carte_id > 0) stacks.Add(ItemStack.ExtraCard(pack));
        stacks.Scale = new(isStandard ? 1 : 1.06f);
        // Four stacks (gems, flowers, pot, card) need the tight spacing of 8; three or fewer, such
        // as gems, "+" and pot, are spread by 56.
        stacks.Spacing = stacks.Children.Count > 3 ? 8 : 56;
        NbVal.Text = $"{Wording.Value(pack.paramGem.value_aff)} {Texts.Value}";
    }

    private void ClickOnMe()
    {
        if (datas is not { IsReady: true } || dataPromo is null) return;

        HomeBoutiqueSprite.WaitFinAnim = true;
        // The place indexes the promotion's packs, so a negative one is raised to the first.
        ActionsBoutique.AchatPromo(dataPromo, Math.Max(0, idOffre), CompleteAchatOffre);
    }

    /// <summary>
    /// Failed and Refused both go to HandleFailure and leave the card in place; only a success
    /// takes it off sale and then clears it from the page.
    /// </summary>
    private void CompleteAchatOffre(PurchaseOutcome outcome)
    {
        if (outcome != PurchaseOutcome.Succeeded)
        {
            HandleFailure(outcome);
            return;
        }

        HomeCombatSprite.ValidePaiement();
        ShowIfOnSale(onSale: false, price: "", exitDuration: 0.35f);
        RunOnPage(DegageLoffreDansXSec());
    }
}
