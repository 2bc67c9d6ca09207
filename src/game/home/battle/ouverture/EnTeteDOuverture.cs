/*
 * Shows the pot's name and the player's two totals, holding back what the pot has not yet handed
 * over. Preparer writes the title, puts the header back in place and calls Retenir, which gives
 * Compter the amounts still to deliver; calling Compter again with a smaller rest raises the
 * figure.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The pot's name on its ribbon, and the player's flowers and gems.</summary>
public sealed class EnTeteDOuverture : Element
{
    private readonly Etiquette titre = Etiquette.Ruban("").A(Align.Top);
    private readonly Compteur fleurs = new(Icones.Fleur, 290), gemmes = new(Icones.Gemme, 290);

    public EnTeteDOuverture() : base("en-tete") =>
        this.Avec(titre, Legender(fleurs, Textes.AchatFleurs, -200), Legender(gemmes, Textes.AchatGemmes, 200));

    public void Preparer(TypePot type, AllureDuPot allure)
    {
        titre.Source = allure.Ruban;
        // A champion pot is named after the slot being opened, any other after its type, used as
        // an index.
        titre.Texte = ModelTexte.GetTexte(type == TypePot.CHAMPION_POT
            ? ModelTexte.NOMS_POTS_CHAMPIONS[From_Pots_Ouverture.emplacement_en_cours_d_ouverture]
            : ModelTexte.POTS_TITRES_TYPE[(int)type]);
        // Stops a tween still running on the header, which would undo the alpha and position set
        // next.
        this.KillTweens();
        Look.Alpha = 1;
        this.A(Align.Top, 0, -50 - AspectUtility.SafeZoneTop * Theme.Unite);
        Retenir();
    }

    /// <summary>Shows the totals without what the pot has yet to give.</summary>
    public void Retenir()
    {
        Compter(SorteDeRecompense.Fleurs, From_Pots_Ouverture.droplets_a_livrer);
        Compter(SorteDeRecompense.Gemmes, From_Pots_Ouverture.gems_a_livrer);
    }

    /// <param name="reste">What is not counted yet.</param>
    public void Compter(SorteDeRecompense sorte, int reste)
    {
        // With a total of 500 and 120 still to come, 380 is shown; the floor of 0 covers a rest
        // larger than the total.
        var total = sorte == SorteDeRecompense.Fleurs ? ModelJoueur.droplets : ModelJoueur.gem;
        De(sorte)?.Legende.Text = Texte.ToSpacedString(Math.Max(0, total - reste));
    }

    public void Sursauter(SorteDeRecompense sorte) => De(sorte)?.Icone.Sursauter(1.35f);

    /// <summary>
    /// Null for a kind without a counter, which turns Compter and Sursauter into no-ops for it.
    /// </summary>
    private Compteur? De(SorteDeRecompense sorte) => sorte switch
    {
        SorteDeRecompense.Fleurs => fleurs,
        SorteDeRecompense.Gemmes => gemmes,
        _ => null,
    };

    private static Compteur Legender(Compteur compteur, string nom, float x) =>
        compteur.CentreSur(Align.Top, x, -228).Avec(Typo.Lilas(nom).SurUneLigne(240).CentreSur(Align.Top, 14, 22));
}
