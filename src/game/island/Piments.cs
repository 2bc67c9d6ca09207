using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>Chillies and wands, as the island's screens show them.</summary>
internal static class Piments
{
    private static readonly string[] icones = ["icones/piment-vert", "icones/piment-jaune", "icones/piment-orange", "icones/piment-rouge"];

    public static string Icone(DevisePiment devise) => icones[(int)devise];

    /// <summary>Gold when the player can pay, else grey. A grey button can still be pressed: it tells what is missing.</summary>
    public static Teinte Teinte(double piments, int baguettes) =>
        ModelIleAuxChampis.CanUpgrade(piments) && ModelJoueur.magic_point >= baguettes ? Home.Teinte.Or : Home.Teinte.Gris;

    public static string ParMinute(double production) => Textes.ParMinute.Avec("nb", production.AffichagePimentSprite(before: true));

    /// <summary>Each half is red while it is out of reach; no wands, no second half.</summary>
    public static string Prix(double piments, int baguettes = 0)
    {
        var (montant, devise) = piments.AffichagePiment();
        var prix = Part(montant, Icone(devise), ModelIleAuxChampis.CanUpgrade(piments));
        if (baguettes > 0) prix += "  " + Part(Typo.Nombre(baguettes), Icones.Baguette, ModelJoueur.magic_point >= baguettes);
        return Texte.NOBR(prix);

        static string Part(string montant, string icone, bool abordable) =>
            $"{(abordable ? montant : Typo.Colorer(montant, Palette.TropCher))}<size=122%> {Icones.DansLeTexte(icone)}</size>";
    }

    /// <summary>What is bought, over its price. Not for a green button, where the first chilli would be lost.</summary>
    public static void Proposer(this Bouton bouton, string objet, double piments, int baguettes = 0) =>
        bouton.Texte = $"<size=68%>{objet}</size><br>{Prix(piments, baguettes)}";
}
