/*
 * Draws one pack of a promotion as a narrow panel: piles of gems and flowers, up to two pots, a
 * value plate and the price. InitDatas picks the pack by the slot's ID and follows both pack and
 * promotion; UpdateDatas rebuilds the contents, and ClickOnMe buys through the promotion. It sets
 * no parentItem, so it handles its own loader and shrinks alone.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>A narrow pack, for the packs of a promotion side by side. The page shows one pack to an item instead.</summary>
public sealed class Slot_Promo : LimitedSlot
{
    private const float PosOffreYAvecPot = 0.054f, PosOffreYSansPot = -0.5f;

    private readonly Row offers = new Row { Scale = new(0.72f) }, pots = new Row(-60).CenteredOn(Align.Bottom, 0, 240);
    private readonly Label Titre = TextPresets.White(size: Theme.CaptionText).OnOneLine(FixedWidth - 32).At(Align.Bottom, 0, 124);
    private readonly TextPlate valuePlate = TextPlate.Red("", FixedWidth).CenteredOn(Align.Top);
    private readonly Image Loader = Placeholders.Waiting(76).CenteredOn(Align.Bottom, 0, 70);
    private readonly Button BoutonAchat;
    private ModelOffreGems? datas;
    private ModelOffrePromo? dataPromo;

    /// <param name="ID">The pack's place in its promotion.</param>
    public Slot_Promo(int ID) : base(ID, FixedWidth, ItemPromo.FixedHeight)
    {
        BoutonAchat = new Button("", ButtonColor.Green, ClickOnMe, width: 250).CenteredOn(Align.Bottom, 0, 70);
        ParentSloty.With(Frames.Panel(Width, Height), offers, pots, Titre, valuePlate, BoutonAchat, Loader);
    }

    public void InitDatas(ModelOffrePromo promo)
    {
        dataPromo = promo;
        // ID is an index into Offres, so it must be below the number of packs.
        datas = promo.Offres[ID];
        Follow(datas.OnChange, promo.OnChange);
    }

    public override void UpdateDatas()
    {
        // A pack off sale returns before the contents are touched, so they stay visible while the
        // slot shrinks.
        if (datas is null || !ShowIfOnSale(datas.actif, datas.prix)) return;

        // Only 1 or 2 pots are drawn and named; a quantity of 0 or 3 gives no pots and an empty
        // title.
        var count = datas.pot_quant is 1 or 2 ? datas.pot_quant : 0;
        pots.Clear();
        for (var i = 0; i < count; i++) pots.Add(new Pot_Visu(170).ActivePot(datas.pot_type));
        Titre.Text = count > 0 ? $"+ {TextPresets.Number(count)} {Wording.Pot(datas.pot_type, count)}" : "";

        // Both rows are emptied before refilling, because UpdateDatas runs repeatedly and would
        // otherwise add duplicates.
        offers.Clear();
        if (datas.gems > 0) offers.Add(ItemStack.Gems(datas));
        if (datas.droplets > 0) offers.Add(ItemStack.Flowers(datas));
        offers.Y = 150 + (datas.pot_quant > 0 ? PosOffreYAvecPot : PosOffreYSansPot) * Theme.WorldUnit;
        valuePlate.Text = $"{Wording.Value(datas.paramGem.value_aff)} {Texts.Value}";
        BoutonAchat.Text = datas.prix;
        BoutonAchat.Active = datas.prix != "";
        Loader.Active = !BoutonAchat.Active;
    }

    private void ClickOnMe()
    {
        if (datas is not { IsReady: true } || dataPromo is null) return;

        ActionsBoutique.AchatPromo(dataPromo, ID, outcome =>
        {
            ShowFailure(outcome);
            if (outcome == PurchaseOutcome.Succeeded) HomeCombatSprite.ValidePaiement();
            // Redraws after success and failure alike, unless the slot was destroyed while the
            // purchase was pending.
            if (!IsDestroyed) UpdateDatas();
        });
    }
}
