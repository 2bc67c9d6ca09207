using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The way of a card to its next level, as it stands for this player.</summary>
public readonly record struct Amelioration(ParamUpgradeCarte Palier, bool AuSommet, int Copies, bool AssezDeCopies, int FleursManquantes)
{
    /// <summary>Copies and flowers are both there.</summary>
    public bool Prete => AssezDeCopies && FleursManquantes == 0;

    /// <summary>Yellow, or red when it is out of reach, and followed by a flower.</summary>
    public string Prix => Texte.NOBR(
        Typo.Colorer(Typo.Nombre(Palier.droplets), FleursManquantes > 0 ? Palette.RougePur : Palette.JaunePur)
        + $" <size=110%>{Icones.DansLeTexte(Icones.Fleur)}</size>");

    public static Amelioration De(ModelFruitJoueur carte)
    {
        var palier = ParamsJeu.GetInfoUpgradeCarte(carte.niv + 1);
        return new(
            palier,
            AuSommet: carte.niv >= palier.niv,
            Copies: palier.GetNBCarteUpgrade(carte.typeCarte),
            AssezDeCopies: carte.IsUpgradable(),
            FleursManquantes: Math.Max(0, palier.droplets - ModelJoueur.droplets));
    }

    /// <summary>How strong a card is at a level, where the first is 100. A mushroom's strength is how fast it comes back.</summary>
    public static int GetPerc(ModelFruitJoueur carte, int niv)
    {
        var facteur = carte.modelChampi is { } champi ? 1 / (champi.upgrade_time / 10000f) : ParamsJeu.ParamUpgradeFloat;
        var pourcent = 100f;
        for (var n = 2; n <= niv; n++) pourcent *= facteur;
        return (int)pourcent;
    }

    /// <summary>A button's words on two lines: what it does, small, over the price.</summary>
    public string SurBouton(string legende) => $"<size=72%>{legende.Avec("prix", $"</size><br>{Prix}")}";
}
