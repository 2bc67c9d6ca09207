/*
 * Sells a pack of gems at the store's own price. UpdateDatas shows that price or, while it is
 * missing, a loader. A click starts the purchase at once, without a sheet, and a success runs
 * DofxGems on the page, so that the rain goes on if this slot is deactivated.
 * HomeHeader.CanMajGems is lowered for the whole of it, and each outcome has to raise it again.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>A pack of gems, from the store.</summary>
public sealed class Slot_Gemmes : SlotDEtagere
{
    private readonly Label TextAchatGain = Typo.Or(taille: Theme.TexteSection);
    private readonly Image Loader = Etats.Attente(76).CentreSur(Align.Bottom, 0, 40);
    private ModelOffreGems? datas;

    public Slot_Gemmes(int ID) : base(ID)
    {
        Poser(HomeBoutiqueSprite.helperGems(ID + 1), Palette.HaloMauve, TextAchatGain);
        Add(Loader);
    }

    public void InitDatas(ModelOffreGems offre)
    {
        datas = offre;
        Suivre(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        Titre.Text = Mots.Dans(ModelTexte.Store_GemsOffers, ID);
        TextAchatGain.Text = Typo.Nombre(datas.gems);
        monBouton.Texte = datas.prix;
        monBouton.Active = datas.prix != "";
        // No price while the store is down means neither button nor loader, as there is nothing to
        // wait for.
        Loader.Active = !monBouton.Active && !Boutique.EnPanne;
    }

    protected override void ClickOnMe()
    {
        // The pack is held in a local, so the answer rains the gems of the pack that was clicked,
        // even if the slot has been given another meanwhile.
        if (datas is not { prix.Length: > 0 } pack) return;

        HomeHeader.CanMajGems = false;
        ActionsBoutique.AchatOffre(pack.paramGem, issue =>
        {
            DireLEchec(issue);
            // After a success the flag is raised at the end of DofxGems; otherwise at once.
            if (issue == IssueDAchat.Reussi) Lancer(DofxGems(pack.gems));
            else HomeHeader.CanMajGems = true;
        });
    }

    private static IEnumerator<Wait> Impacts()
    {
        // Four sounds, at 0, 0.1025, 0.9275 and 1.03 s.
        foreach (var pause in (float[])[0.1025f, 0.825f, 0.1025f, 0])
        {
            SoundManager.CallSound(_IDSon.GainGems, 0.35f);
            yield return Wait.For(pause);
        }
    }

    /// <summary>The larger the pack, the longer it rains.</summary>
    private IEnumerator<Wait> DofxGems(int gemmes)
    {
        HomeCombatSprite.LanceAnimgainGems(20, UpdateNb: false);
        SoundManager.CallSound(_IDSon.BoutonAchat, 0.5f);
        HomeHeader.GlingGling(gemmes);
        // One round for ID 0, six for ID 5, each 0.205 s long. Impacts is launched without being
        // waited for, so the sounds of successive rounds overlap.
        for (var i = 0; i <= ID; i++)
        {
            Lancer(Impacts());
            yield return Wait.For(0.205f);

            // The fraction is cut off before 7 is added: 7 gems for ID 0, 14 for ID 3, 19 for ID
            // 5.
            HomeCombatSprite.LanceAnimgainGems((int)(ID * 2.5f) + 7, UpdateNb: true);
        }

        HomeHeader.CanMajGems = true;
    }
}
