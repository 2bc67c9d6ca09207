using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Ancien;

/// <summary>A bonus pot on a plate with a few words: what the older buttons of those pots look like.</summary>
public sealed class VignetteDePot : Image
{
    private const int secondesAuDetail = 3610;

    /// <param name="haut">It stands at the top of the page, with the pot between the lines of its caption.</param>
    public VignetteDePot(TypePot type, bool haut = false) : base("ui/bouton-gris", "vignette-de-pot")
    {
        this.haut = haut;
        Fill = Fill.Sliced;
        Size = haut ? new(260, 320) : new(440, 180);
        image_pot = Icones.Creer(HelperImagesPots.GetSpriteImagePot(type), 140)
            .CentreSur(haut ? Align.Top : Align.Left, haut ? 0 : 90, haut ? -95 : 6);
        texte = Typo.Blanc(taille: Theme.TexteNom).Dans(230, 130).A(haut ? Align.Bottom : Align.Right, haut ? 0 : -24, haut ? 20 : 6);
        this.Avec(image_pot, texte);
    }

    public bool haut { get; }

    public Image image_pot { get; }

    public Label texte { get; }

    /// <summary>Seconds until the free pot's caption is due again.</summary>
    public static float Cadence => PotsBonus.ResteGratuit <= secondesAuDetail ? 1 : 60;

    public void MontrerLeGratuit() =>
        Montrer(PotsBonus.GratuitPret, Remplir(PotsBonus.GratuitPret ? Textes.PotOffert : Textes.PotPretDansReste, PotsBonus.ResteGratuit));

    public void MontrerLesEtoiles()
    {
        var compte = Textes.ActuelSurTotal.Avec("actuel", ModelPots.pot_etoile_nb_etoile).Avec("total", ParamsJeu.pot_etoile_nb_etoiles);
        Montrer(PotsBonus.EtoilesReunies, $"{Textes.Etoiles}<br>{compte}");
    }

    public void MontrerLAttenteDesEtoiles() => Montrer(dispo: false, Remplir(Textes.ProchainPotDans, PotsBonus.ResteEtoile));

    private string Remplir(string legende, int reste) => haut
        ? legende.Replace("<br>", "<br><br>", StringComparison.Ordinal).Avec("reste", PotsBonus.Duree(reste))
        : legende.Avec("reste", $"<br>{PotsBonus.Duree(reste)}");

    private void Montrer(bool dispo, string legende)
    {
        Source = dispo ? "ui/bouton-or" : "ui/bouton-gris";
        Alpha = dispo ? 0.95f : 0.66f;
        image_pot.Look.Grey = dispo ? 0 : 1;
        texte.Text = legende;
    }
}
