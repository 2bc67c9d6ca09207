/*
 * Lists what the clan's pot gives at levels 1 to 10, with one ItemResumePotClub for each. Remplir
 * rebuilds the rows at each filling, because a row chooses its frame only once, in its
 * constructor, from the level the clan has then.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Clan;

/// <summary>What the clan's pot holds at each of its levels. The rules keep that in the rows of the first arenas.</summary>
public sealed class GestionFicheResumePotsClub : Fiche<GestionFicheResumePotsClub>
{
    private const int niveaux = 10;

    private readonly Column mesItems = new(12);

    public GestionFicheResumePotsClub() : base(Textes.PotParNiveau) => Corps.Add(new Defilement(mesItems).De(Theme.LargeurContenu, 1220));

    public static void AfficherFicheResumePotClub() => Ouvrir();

    protected override void Remplir()
    {
        mesItems.Vider();
        // The level serves as the arena's number. A level without parameters is left out and
        // leaves no gap.
        for (var num = 1; num <= niveaux; num++)
            if (ParamsJeu.GetParamArene(num) is { } arene) mesItems.Add(new ItemResumePotClub(num, arene.GetDatasPot(TypePot.CLUBS_POT)));
    }
}

/// <summary>The pot of one level; the one that the clan has reached is blue.</summary>
public sealed class ItemResumePotClub : Image
{
    public ItemResumePotClub(int niveau, InfoPot Datas)
        : base(niveau == ModelInfoClub.clubs_pot_level ? Cadres.LigneMoi : Cadres.LigneCreme, "niveau")
    {
        // A range is written only when the bounds differ: 20 and 20 give "20", 20 and 35 give "20
        // - 35".
        var fleurs = Typo.Nombre(Datas.dropletsMin) + (Datas.dropletsMin == Datas.dropletsMax ? "" : $" - {Typo.Nombre(Datas.dropletsMax)}");
        (TypeCarte Rarete, int Nombre)[] promesses =
            [(TypeCarte.RARE, Datas.nbRare), (TypeCarte.CHAMPIGNON, Datas.nbChampi), (TypeCarte.LEGENDARY, Datas.nbLegend)];
        // A rarity with a count of zero gets no badge; the others keep the order above.
        SceneObject[] garanties = [.. promesses.Where(p => p.Nombre > 0).Select(p => InfobulleCoffre.Garantie(p.Rarete, p.Nombre))];

        Fill = Fill.Sliced;
        // The height depends on the badges, which is why they are built first: a row with any
        // needs room for them and their heading.
        this.De(Theme.LargeurContenu, garanties.Length > 0 ? 280 : Theme.HauteurLigne).Avec(
            Etiquette.Sombre(Textes.PotNiveau.Avec("nb", niveau), 240).A(Align.TopLeft, 24, -22),
            Quantite(Icones.Fleur, fleurs, 300).A(Align.TopLeft, 280, -22),
            Quantite(Icones.Cartes, Typo.Nombre(Datas.nbCartes), 150).A(Align.TopLeft, 650, -22));
        // Without guarantees the row ends here, with no heading over an empty space.
        if (garanties.Length == 0) return;

        this.Avec(Typo.Doux(Textes.ContientAuMoins).SurUneLigne(800).A(Align.Top, 0, -98), new Row(8).Avec(garanties).A(Align.Bottom, 0, 16));
    }

    private static Row Quantite(string icone, string nombre, float largeur) =>
        new(8) { Icones.Creer(icone, 64), Typo.Brun($"x{nombre}", Theme.TexteNom).SurUneLigne(largeur).AGauche() };
}
