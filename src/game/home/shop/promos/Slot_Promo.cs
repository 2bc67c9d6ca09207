/*
 * Draws one pack of a promotion, chosen by the slot's ID, with its pots, gems, flowers, value and
 * price. InitDatas picks the pack and follows both it and the promotion; UpdateDatas then rebuilds
 * the contents from the model. A click sends the promotion and the ID to the store, and the answer
 * leads back to UpdateDatas.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>A narrow pack, for the packs of a promotion side by side. The page shows one pack to an item instead.</summary>
public sealed class Slot_Promo : SlotLimite
{
    private const float PosOffreYAvecPot = 0.054f, PosOffreYSansPot = -0.5f;

    private readonly Row offres = new Row { Scale = new(0.72f) }, pots = new Row(-60).CentreSur(Align.Bottom, 0, 240);
    private readonly Label Titre = Typo.Blanc(taille: Theme.TexteLegende).SurUneLigne(Largeur - 32).A(Align.Bottom, 0, 124);
    private readonly Etiquette valeur = Etiquette.Rouge("", Largeur).CentreSur(Align.Top);
    private readonly Image Loader = Etats.Attente(76).CentreSur(Align.Bottom, 0, 70);
    private readonly Bouton BoutonAchat;
    private ModelOffreGems? datas;
    private ModelOffrePromo? dataPromo;

    /// <param name="ID">The pack's place in its promotion.</param>
    public Slot_Promo(int ID) : base(ID, Largeur, ItemPromo.Hauteur)
    {
        BoutonAchat = new Bouton("", Teinte.Vert, ClickOnMe, largeur: 250).CentreSur(Align.Bottom, 0, 70);
        ParentSloty.Avec(Cadres.Panneau(Width, Height), offres, pots, Titre, valeur, BoutonAchat, Loader);
    }

    public void InitDatas(ModelOffrePromo promo)
    {
        dataPromo = promo;
        // ID serves as the index here and again in the purchase, so it must be a valid place in
        // Offres.
        datas = promo.Offres[ID];
        Suivre(datas.OnChange, promo.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null || !Presenter(datas.actif, datas.prix)) return;

        // Only one or two pots are drawn. Another count gives 0, which leaves the row empty and
        // the title blank.
        var nombre = datas.pot_quant is 1 or 2 ? datas.pot_quant : 0;
        // Both rows are emptied before they are filled, since each update would otherwise add its
        // pictures to the last ones.
        pots.Vider();
        for (var i = 0; i < nombre; i++) pots.Add(new Pot_Visu(170).ActivePot(datas.pot_type));
        Titre.Text = nombre > 0 ? $"+ {Typo.Nombre(nombre)} {Mots.Pot(datas.pot_type, nombre)}" : "";

        offres.Vider();
        if (datas.gems > 0) offres.Add(Lot.Gemmes(datas));
        if (datas.droplets > 0) offres.Add(Lot.Fleurs(datas));
        // The constants are shares of UniteMonde added to 150: with pots the row sits slightly
        // above that height, without them half a unit below.
        offres.Y = 150 + (datas.pot_quant > 0 ? PosOffreYAvecPot : PosOffreYSansPot) * Theme.UniteMonde;
        valeur.Texte = $"{Mots.Valeur(datas.paramGem.value_aff)} {Textes.Valeur}";
        BoutonAchat.Texte = datas.prix;
        BoutonAchat.Active = datas.prix != "";
        Loader.Active = !BoutonAchat.Active;
    }

    private void ClickOnMe()
    {
        if (datas is not { IsReady: true } || dataPromo is null) return;

        ActionsBoutique.AchatPromo(dataPromo, ID, issue =>
        {
            DireLEchec(issue);
            if (issue == IssueDAchat.Reussi) HomeCombatSprite.ValidePaiement();
            // Redrawn after a failure too; the slot shrinks only if the pack's actif has become
            // false.
            if (!IsDestroyed) UpdateDatas();
        });
    }
}
