/*
 * Shows the royal pots with their number of cards in an arena, above a scrolling text of the
 * offers. AfficherFicheDatasPromos stores the arena and the choice, and Remplir turns them into
 * counts and, through DetailDesOffres, into text. A click on a pot opens its bubble. ReshowPromo,
 * set by the promotion's sheet, brings that sheet back at the end.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Shop;

/// <summary>The small print of the offers: what the royal pots hold in an arena, and what each pack gives.</summary>
public sealed class GestionFicheDatasPotsPromos : Fiche<GestionFicheDatasPotsPromos>
{
    private const float MaxSize = 2.73f * Theme.UniteMonde, bord = 28;

    private readonly Label texteDetails = Typo.Brun().Paragraphe(Theme.LargeurContenu - 3 * bord).AGauche();
    /// <summary>
    /// One label for each type in Pot_Visu.Royaux, in the same order: the constructor and Remplir
    /// match them by index.
    /// </summary>
    private readonly Label[] NumCartesCoffre = [.. Pot_Visu.Royaux.Select(_ => Typo.Blanc(taille: Theme.TexteNom))];
    private readonly InfobulleCoffre infoBulle = new();
    private readonly Defilement scroll;
    private ParamArene? datas;
    private (string Promo, int Pack) choix;

    public GestionFicheDatasPotsPromos() : base(Textes.DansCetteOffre)
    {
        var coffres = new Row(Theme.GrandEcart);
        foreach (var (i, type) in Pot_Visu.Royaux.Index())
        {
            var coffre = new Element(Mots.Pot(type)).De(250, 320).Avec(
                new Pot_Visu(250).ActivePot(type).A(Align.Top),
                new Row(8) { Icones.Creer(Icones.Cartes, 56), NumCartesCoffre[i] }.A(Align.Bottom, 0, 8));
            coffres.Add(coffre.Cliquable(() => Detailler(type, coffre)));
        }

        scroll = new Defilement(new Element("texte") { texteDetails.A(Align.Top) }).De(Theme.LargeurContenu - bord, MaxSize);
        Corps.Avec(
            Cadres.Panneau(Theme.LargeurContenu, 380).Avec(coffres),
            Typo.Brun(Textes.Contenu, Theme.TexteBouton),
            Cadres.CreuxCreme(Theme.LargeurContenu, MaxSize + 2 * bord).Avec(scroll));
        Cadre.Add(infoBulle);
    }

    /// <summary>The promotion's sheet stepped aside, and comes back after this one.</summary>
    public static bool ReshowPromo { get; set; }

    /// <inheritdoc cref="DetailDesOffres.Ecrire"/>
    public static void AfficherFicheDatasPromos(ParamArene? datas, (string Promo, int Pack) choix) => Ouvrir(fiche =>
    {
        fiche.datas = datas;
        fiche.choix = choix;
    });

    protected override void Remplir()
    {
        // Without an arena the counts read x0, and Detailler opens no bubble.
        foreach (var (i, type) in Pot_Visu.Royaux.Index()) NumCartesCoffre[i].Text = Mots.Fois(datas?.GetDatasPot(type).nbCartes ?? 0);
        texteDetails.Text = DetailDesOffres.Ecrire(choix);
        // The height can be measured once the text is set. A text half as high as MaxSize gets a
        // content of MaxSize and does not scroll; one twice as high gets its full height and does.
        scroll.Vue.Content.Height = Math.Max(MaxSize, texteDetails.TextHeight);
        scroll.Libre = texteDetails.TextHeight > MaxSize;
        scroll.Aller(0, 0.25f);
    }

    protected override void Depart() => infoBulle.CloseInfoBulle();

    protected override void AMiChemin()
    {
        if (ReshowPromo) OnClose.Add(FichePromo.reshow);
        // Cleared here because FichePromo tests the same flag when it closes: left set, it would
        // open these details again instead of going on.
        ReshowPromo = false;
    }

    private void Detailler(TypePot type, Element coffre)
    {
        if (datas is not null) infoBulle.GenereretPlacerInfobulle(datas.GetDatasPot(type), coffre);
    }
}
