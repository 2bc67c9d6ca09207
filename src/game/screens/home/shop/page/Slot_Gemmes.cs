/*
 * Sells a pack of gems at the store's price, without a confirmation sheet. UpdateDatas shows the
 * button once a price is known; ClickOnMe starts the purchase, and on success DofxGems plays
 * bursts of gems and sounds. From the click to the end of that sequence HomeHeader.CanMajGems is
 * held off.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>A pack of gems, from the store.</summary>
public sealed class Slot_Gemmes : ShelfSlot
{
    private readonly Label TextAchatGain = TextPresets.Gold(size: Theme.SectionText);
    private readonly Image Loader = Placeholders.Waiting(76).CenteredOn(Align.Bottom, 0, 40);
    private ModelOffreGems? datas;

    public Slot_Gemmes(int ID) : base(ID)
    {
        AddPile(HomeBoutiqueSprite.helperGems(ID + 1), Palette.MauveHalo, TextAchatGain);
        Add(Loader);
    }

    public void InitDatas(ModelOffreGems offre)
    {
        datas = offre;
        Follow(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        Titre.Text = Wording.Pick(ModelTexte.Store_GemsOffers, ID);
        TextAchatGain.Text = TextPresets.Number(datas.gems);
        monBouton.Text = datas.prix;
        monBouton.Active = datas.prix != "";
        // The loader stands in for the missing button only while a price may still come; when the
        // store is down, neither is shown.
        Loader.Active = !monBouton.Active && !Boutique.IsDown;
    }

    protected override void ClickOnMe()
    {
        // An empty price blocks the purchase. The local pack keeps the callback on the offer that
        // was clicked, even if datas is replaced meanwhile.
        if (datas is not { prix.Length: > 0 } pack) return;

        HomeHeader.CanMajGems = false;
        ActionsBoutique.AchatOffre(pack.paramGem, outcome =>
        {
            ShowFailure(outcome);
            if (outcome == PurchaseOutcome.Succeeded) RunOnPage(DofxGems(pack.gems));
            else HomeHeader.CanMajGems = true;
        });
    }

    private static IEnumerator<Wait> PlayImpacts()
    {
        // The pause follows the sound, so the four sounds start at about 0, 0.10, 0.93 and 1.03 s.
        foreach (var pause in (float[])[0.1025f, 0.825f, 0.1025f, 0])
        {
            SoundManager.CallSound(_IDSon.GainGems, 0.35f);
            yield return Wait.For(pause);
        }
    }

    /// <summary>Makes gems fly into the header: the larger the pack, the longer.</summary>
    private IEnumerator<Wait> DofxGems(int gems)
    {
        HomeCombatSprite.LanceAnimgainGems(20, UpdateNb: false);
        SoundManager.CallSound(_IDSon.BoutonAchat, 0.5f);
        HomeHeader.GlingGling(gems);
        // ID + 1 bursts, 0.205 s apart: slot 2 launches three of (int)(2 * 2.5) + 7 = 12 gems.
        // PlayImpacts outlasts that gap, so the sounds of successive bursts overlap.
        for (var i = 0; i <= ID; i++)
        {
            RunOnPage(PlayImpacts());
            yield return Wait.For(0.205f);

            HomeCombatSprite.LanceAnimgainGems((int)(ID * 2.5f) + 7, UpdateNb: true);
        }

        // On success the flag is released only here, so a new early exit above would have to
        // release it too.
        HomeHeader.CanMajGems = true;
    }
}
