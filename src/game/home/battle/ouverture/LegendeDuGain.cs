/*
 * Writes a reward's text and brings it in line by line. Preparer hides and fills the lines, Entrer
 * slides them in, and Setjauge can be called again and again as copies are counted; Achever and
 * Cacher jump to fully shown or hidden. The gauge belongs to cards alone, so carte is null for
 * flowers and gems. Setjauge switches lueur on when there are enough copies, and Appel reads that
 * state on each update to animate the arrow.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The words of a reward: its name, what it is and, for a card, its level and the gauge of its copies.</summary>
public sealed class LegendeDuGain : Element
{
    private const float largeur = 960, recul = 45;

    private readonly Label nom = Typo.Blanc(taille: 72).SurUneLigne(largeur).A(Align.Center, 0, 72);
    private readonly Label rarete = Typo.Blanc(taille: 44).SurUneLigne(largeur);
    private readonly Label niveau = Typo.Blanc().SurUneLigne(170).ADroite().A(Align.Center, -225);
    private readonly Element groupeJauge = new Element("copies").A(Align.Center, 0, -68);
    private readonly Jauge jauge = JaugeDeCopies.Creer(320).A(Align.Center, 60);
    private readonly Image lueur = Cadres.Halo(0, Palette.VertFluo).De(520, 150).A(Align.Center, 60);
    private readonly Element[] lignes;
    private ModelFruitJoueur? carte;
    /// <summary>
    /// The count on the gauge, or null until the first one for this reward.
    /// </summary>
    private int? affiche;

    public LegendeDuGain() : base("legende")
    {
        lignes = [nom, rarete, groupeJauge.Avec(lueur, niveau, jauge)];
        this.Avec(lignes).Add(new Appel());
    }

    /// <summary>Written, and still unseen.</summary>
    public void Preparer(Recompense gain)
    {
        // Stops the tweens of the previous reward, which could make the new text visible too soon.
        Cacher();
        // Any kind other than flowers and gems must bring a card, because its name is looked up
        // through it.
        carte = gain.Carte;
        affiche = null;
        (nom.Text, rarete.Text) = gain.Sorte switch
        {
            SorteDeRecompense.Fleurs => (Textes.Fleurs, Textes.BoutiqueFleursAccroche),
            SorteDeRecompense.Gemmes => (Textes.Gemmes, Textes.BoutiqueGemmesAccroche),
            _ => (ModelTexte.GetTexte((carte!.isChampi() ? ModelTexte.NOMS_CHAMPIGNONS : ModelTexte.NOMS_FRUITS)[carte.id]),
                ModelTexte.GetTexte(ModelTexte.RARETE_CARTE[(int)gain.Rarete])),
        };
        // The kind decides first, then the mushroom, and only then the rarity's own colour.
        var couleur = gain.Sorte switch
        {
            SorteDeRecompense.Fleurs => Palette.RoseClair,
            SorteDeRecompense.Gemmes => Palette.Turquoise,
            _ when gain.Rarete == TypeCarte.CHAMPIGNON => Palette.MauvePale,
            _ => (uint)HelperImagesFruits.GetCouleurRarete(gain.Rarete),
        };
        rarete.En(couleur);
        groupeJauge.Active = carte is not null;
        if (carte is not null) niveau.En(couleur).Text = $"{Textes.NiveauCourt} {Typo.Nombre(carte.niv)}";
    }

    /// <param name="ecart">Seconds between one line and the next.</param>
    public void Entrer(float ecart)
    {
        foreach (var (rang, ligne) in lignes.Index())
        {
            ligne.X = recul;
            // With an ecart of 0.1 the three lines start at 0, 0.1 and 0.2 s.
            ligne.FadeAllTo(1, 0.2f).After(rang * ecart);
            ligne.MoveXTo(0, 0.2f, Ease.OutBack).After(rang * ecart);
        }
    }

    /// <param name="reste">The copies that are not counted yet.</param>
    public void Setjauge(int reste)
    {
        if (carte is null) return;

        // With 12 copies owned and 5 not yet counted, the gauge shows 7.
        var copies = Math.Max(carte.carte - reste, 0);
        // An unchanged count must not restart a filling that is under way.
        if (copies == affiche) return;

        // Read before MontrerCopies changes it; the gauge is then set back to this part and filled
        // up to the new one.
        var avant = jauge.Part;
        var requises = JaugeDeCopies.Requises(carte.typeCarte, carte.niv);
        jauge.MontrerCopies(carte, copies);
        // Without a required number the bare count is written, and the comparison below is false,
        // so there is no glow.
        if (requises is null) jauge.Legende.Text = Texte.ToSpacedString(copies);
        lueur.Active = copies >= requises;
        // The first count appears at once; only later ones are animated.
        if (affiche is not null)
        {
            var apres = jauge.Part;
            jauge.Part = avant;
            jauge.Remplir(apres, 0.1f);
        }

        affiche = copies;
    }

    public void Achever() => Figer(alpha: 1);

    public void Cacher() => Figer(alpha: 0);

    private void Figer(float alpha)
    {
        foreach (var ligne in lignes)
        {
            // A delayed tween from Entrer would otherwise still move or fade the line after it is
            // fixed.
            ligne.KillTweens();
            ligne.X = 0;
            ligne.Look.Alpha = alpha;
        }
    }

    /// <summary>A card that can grow says so: its arrow hops and its gauge glows.</summary>
    private sealed class Appel : Component<LegendeDuGain>
    {
        protected override void OnUpdate()
        {
            // One hop takes about 0.63 s, lifting the arrow from 2 to 14 and the glow from 0.3 to
            // 0.7; with no glow the arrow rests at 2.
            var bond = Owner.lueur.Active ? MathF.Abs(MathF.Sin(Time.Now * 5)) : 0;
            Owner.jauge.Icone.Y = 2 + 12 * bond;
            Owner.lueur.Alpha = 0.3f + 0.4f * bond;
        }
    }
}
