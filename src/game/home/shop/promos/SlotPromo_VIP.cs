/*
 * Shows the subscription as four tiles, each with an info button and its bubble, above one buy
 * button. InitDatas stores the pack, and UpdateDatas swaps the button for a loader as long as the
 * price is missing. A purchase ends in CompleteAchatOffre, which closes the VIP sheet if that is
 * open, or else shrinks the slot and leads back to the battle page.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>The subscription: its four privileges, and its price.</summary>
public sealed class SlotPromo_VIP : SlotLimite
{
    /// <summary>
    /// Not the inherited Bord, which is 18: the two names differ only by case.
    /// </summary>
    private const float bord = 56;

    private readonly Image Loader = Etats.Attente(96).CentreSur(Align.Bottom, 0, Theme.HauteurGrandBouton / 2);
    private readonly Bouton BoutonAchat;
    private ModelOffreGems? datas;

    /// <summary>
    /// The 4 is the number of privileges: a fifth would need another row of height here, and a
    /// fifth entry in Images.
    /// </summary>
    public SlotPromo_VIP() : base(ID: 0, Theme.LargeurContenu, 4 * Theme.PasDeLigne + Theme.Ecart + Theme.HauteurGrandBouton)
    {
        (string Titre, string Ligne, string Bulle)[] privileges =
        [
            (Textes.VipPots, Textes.VipPotsDetail, Textes.VipOffrePots),
            (Textes.VipEtoiles, Textes.VipEtoilesDetail, Textes.VipOffreEtoiles),
            (Textes.VipDons, Textes.VipDonsDetail, Textes.VipOffreDons),
            (Textes.VipGemmes, Textes.VipGemmesDetail, Textes.VipOffreGemmes),
        ];
        BoutonAchat = new Bouton("", Teinte.Vert, ClickOnMe, largeur: 520, Theme.HauteurGrandBouton) { Name = "acheter" }
            .CentreSur(Align.Bottom, 0, Theme.HauteurGrandBouton / 2);
        ParentSloty.Avec(BoutonAchat, Loader);

        var bulles = Array.ConvertAll(privileges, privilege => new InfobulleVIP().Init(privilege.Bulle));
        // One index ties a privilege to its image, its bubble and its row. The third, i = 2, takes
        // Images[2] and lies two row steps below the top.
        foreach (var (i, (titre, ligne, _)) in privileges.Index())
        {
            var tuile = new Tuile(Images[i], titre, ligne, Width).A(Align.Top, 0, -i * Theme.PasDeLigne);
            ParentSloty.Add(tuile.Avec(Bouton.Info(bulles[i].ShowMe).CentreSur(Align.Right, -bord, 3)));
            bulles[i].CentreSur(Align.TopRight, -bord, tuile.Y - 28);
        }

        ParentSloty.Avec(bulles);
    }

    /// <summary>Those of the privileges: pots, stars, donations, gems.</summary>
    public static IReadOnlyList<string> Images { get; } = ["pots/06", Icones.Etoile, "icones/don", Icones.Gemme];

    public void InitDatas(ModelOffreGems pack, ItemPromo? item = null)
    {
        datas = pack;
        papa = item;
        Suivre(pack.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null || !Presenter(datas.actif, datas.prix)) return;

        BoutonAchat.Texte = datas.prix;
        BoutonAchat.Active = datas.prix != "";
        // The opposite of the button, so that just one of the two is seen at the foot.
        Loader.Active = !BoutonAchat.Active;
    }

    private static IEnumerator<Wait> RetournerAuCombat()
    {
        // Longer than the 0.35 seconds of the shrinking started by CompleteAchatOffre, so the slot
        // is gone before the page changes.
        yield return Wait.For(0.45f);

        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        HomeBoutiqueSprite.DoReinitPromos();
    }

    private void ClickOnMe()
    {
        if (datas is { IsReady: true }) ActionsBoutique.AchatOffre(datas.paramGem, CompleteAchatOffre);
    }

    private void CompleteAchatOffre(IssueDAchat issue)
    {
        DireLEchec(issue);
        if (issue != IssueDAchat.Reussi) return;

        HomeCombatSprite.ValidePaiement();
        LiensDeLaBoutique.VipAchete?.Invoke();
        // With the sheet open, the page is rebuilt and the sheet closed; the return skips both the
        // shrinking and the move to the battle page.
        if (FichePromo_vip.isOpened)
        {
            HomeBoutiqueSprite.DoReinitPromos();
            FichePromo_vip.CloseFiche();
            return;
        }

        Presenter(enVente: false, prix: "", sortie: 0.35f);
        Lancer(RetournerAuCombat());
    }
}
