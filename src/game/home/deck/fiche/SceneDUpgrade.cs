/*
 * Plays the celebration as a chain of coroutines on one minuterie. The constructor lays everything
 * out for the height of the screen, and Jouer flies the card in and starts Upgrade_Sequences,
 * which runs Consommer, Upgrade_Flash, DeplacerCarte2 and Defiler in that order. After each of
 * them the time scale returns to 1 and Annulee is read, so the run ends in either abandon or fin.
 * Clicks only reach the toucher callback: its owner decides whether one speeds up time or closes,
 * and calls Quitter on the way out.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>
/// The celebration of one upgrade: the card eats its copies, flashes and rises; then its level and each number that grows are counted.
/// A raised time scale hurries one step only, as each sets it back.
/// </summary>
internal sealed class SceneDUpgrade : Element
{
    private const float hauteurMax = 1200 * Theme.Unite, pasDuResume = ItemInfoFruit.Hauteur * ItemInfoFruit.EchelleBig + 10;
    private const float dessusDuResume = 730, solDeLaVedette = 270, hauteurDeLaVedette = 340, air = 60;

    private readonly Minuterie minuterie = new();
    private readonly Image FondFin = new("fonds/amelioration") { Fill = Fill.Sliced, Alpha = 0 };
    private readonly Element bloc = new("bloc");
    private readonly List<ItemInfoFruit> liste_item_resume;
    private readonly ModelFruitJoueur carte;
    private readonly Label titre;
    private readonly ResumeDeNiveau? niveau;
    private readonly Bouton BoutonUpgradeComplete;
    private readonly Vedette vedette;
    /// <summary>
    /// Half the usable height. Positions are measured from the centre, so haut is the top edge and
    /// -haut the bottom; the top safe zone is taken off twice to keep the two equal.
    /// </summary>
    private readonly float haut = Math.Min(MenuViewSprite.Taille.Y - 2 * AspectUtility.SafeZoneTop * Theme.Unite, hauteurMax) / 2;

    /// <param name="avant">The card before its upgrade, in a record that is now the scene's.</param>
    /// <param name="toucher">Told of every click.</param>
    public SceneDUpgrade(ModelFruitJoueur avant, IEnumerable<InfoFruit> gains, Action toucher) : base("upgrade")
    {
        // Consommer takes copies off this record, so it must not be the live one of the
        // collection. Carte is given the same object below and therefore sees that change.
        carte = avant;
        Carte = CarteDeckFruit.Pour(avant, VitrineDeCarte.LargeurDeCarte);
        Carte.Init(avant);
        Carte.clickable = false;
        Carte.IsOutOfReach = true;
        titre = Typo.Blanc(avant.nom, Theme.TexteJouer).SurUneLigne(Theme.LargeurPage).A(Align.Center, 0, haut - 110);
        titre.Look.Alpha = 0;
        liste_item_resume = [.. gains.Select(gain => new ItemInfoFruit().Init(gain, big: true))];
        BoutonUpgradeComplete = new Bouton(Textes.Fermer, Teinte.Or, toucher, 440, 120) { Active = false };

        // The lower the screen, or the more there is to tell, the smaller are both.
        var lignes = liste_item_resume.Count * pasDuResume;
        var libre = 2 * haut - dessusDuResume - solDeLaVedette - air;
        // The lines and the figure shrink by one factor. With libre at 540 and lignes at 400,
        // echelle is 540 / 740, about 0.73: the lines take 292 and leave 248 for the figure, which
        // is 0.73 of its 340. When all fits, echelle stays 1 and the figure gets the whole
        // remainder.
        var echelle = Math.Min(1, libre / (lignes + hauteurDeLaVedette));
        vedette = new Vedette(avant, libre - echelle * lignes).A(Align.Center, 0, solDeLaVedette - haut);
        this.Avec(FondFin.FillParent(), vedette, bloc.Avec(Carte), titre, Resume(echelle));
        Add(BoutonUpgradeComplete.A(Align.Center, 0, 120 - haut));
        if (!avant.isChampi()) Add(niveau = new ResumeDeNiveau(avant).A(Align.Center, 230, haut - 440));
        Add(new ZoneDeClic(toucher));
        Add(minuterie);
    }

    public CarteDeckFruit Carte { get; }

    /// <summary>Its timed steps are running.</summary>
    public bool Upgradencour { get; private set; }

    /// <summary>The scene is to give up before its next step.</summary>
    public bool Annulee { get; set; }

    /// <param name="depuis">The card sets off from there.</param>
    public void Jouer(Element depuis, Action fin, Action abandon)
    {
        // Placed before the tweens below, which move bloc from wherever it stands.
        bloc.WorldPosition = depuis.Centre;
        bloc.MoveTo(new Vector2(0, Theme.UniteMonde), 0.42f, Ease.OutQuad);
        bloc.ScaleTo(1.2f, 0.4f, Ease.OutQuad);
        FondFin.FadeTo(1, 0.2f);
        Carte.AfficheOverlayDerriere();
        minuterie.After(0.6f, static () => SoundManager.CallSound(_IDSon.PouletEgorge, 0.9f, StopMusic: true));
        minuterie.Run(Upgrade_Sequences(fin, abandon));
    }

    public void Quitter()
    {
        // Stops an entrance that may still be running, whose Then would turn vibre on again. The
        // button is made unclickable before it withdraws, so a second click on it does not count.
        BoutonUpgradeComplete.KillTweens();
        BoutonUpgradeComplete.Clic.vibre = BoutonUpgradeComplete.Clic.clickable = false;
        BoutonUpgradeComplete.Rentrer();
    }

    /// <summary>Tells, once a frame, how far a time has run: from 0 to 100.</summary>
    internal static IEnumerator<Wait> Compter(float duree, Action<float> montrer)
    {
        // With a duree of 1 and frames of 0.25 it tells 0, 25, 50 and 75. The call after the loop
        // then gives exactly 100, whatever the length of the frames, so a count ends on its true
        // value.
        for (var t = 0f; t < duree; t += Time.Delta)
        {
            montrer(t * 100 / duree);
            yield return Wait.Frame;
        }

        montrer(100);
    }

    private static Wait Ralentir()
    {
        // Set while the yield expression is evaluated, so time is back to normal before the wait
        // for the end of the frame begins.
        Time.Scale = 1;
        return Wait.FrameEnd;
    }

    private Element Resume(float echelle)
    {
        var resume = new Element("resume") { Scale = new(echelle), IsOutOfReach = true }.A(Align.Center, 0, haut - dessusDuResume);
        foreach (var (i, item) in liste_item_resume.Index())
        {
            item.Hide();
            // The half step puts the top of the first line at the origin of resume: the centres
            // lie at -0.5, -1.5, -2.5 steps and so on, and the scale of resume shrinks them
            // towards that top.
            resume.Add(item.A(Align.Center, 0, -(i + 0.5f) * pasDuResume));
        }

        return resume;
    }

    private IEnumerator<Wait> Upgrade_Sequences(Action fin, Action abandon)
    {
        Upgradencour = true;
        try
        {
            foreach (var etape in (Func<IEnumerator<Wait>>[])[Consommer, Upgrade_Flash, DeplacerCarte2, Defiler])
            {
                yield return minuterie.Run(etape());
                yield return Ralentir();

                // Read only between steps: a step under way plays to its end, and a cancellation
                // during the last one still leads to abandon instead of fin.
                if (Annulee) break;
            }
        }
        finally
        {
            // Runs even if the home is destroyed meanwhile: a player in a hurry had sped up the whole game's time.
            Upgradencour = false;
            Time.Scale = 1;
        }

        if (Annulee)
        {
            abandon();
            yield break;
        }

        // The button appears even if the server has not answered yet; until the owner accepts the
        // close, a click on it does nothing.
        fin();
        vedette.Frapper();
        BoutonUpgradeComplete.Jaillir().Then(() => BoutonUpgradeComplete.Clic.vibre = true);
    }

    private IEnumerator<Wait> Consommer()
    {
        yield return Wait.For(0.2f);

        bloc.ShakeRotation(5, 1.2f, vibrato: 30, fadeOut: false);
        yield return Wait.For(0.25f);

        bloc.Shake(new(2 * Theme.Unite), 1.2f, vibrato: 30);
        bloc.ScaleTo(1.5f, 1.2f, Ease.InCubic);
        // Must come before the count, as UpgradeProgress adds the required copies back to what is
        // left. With 23 copies and 20 required, 3 remain here, and the gauge tells 23 at the
        // start, 13 halfway and 3 at the end.
        carte.carte -= Amelioration.De(carte).Copies;
        yield return minuterie.Run(Compter(1, Carte.UpgradeProgress));
    }

    private IEnumerator<Wait> Upgrade_Flash()
    {
        // The shake and the growth last 1.2 s but the count only 1 s, so they may still be
        // running. Killing them can leave bloc tilted, hence the reset of its rotation.
        bloc.KillTweens();
        bloc.Rotation = 0;
        bloc.ScaleTo(2.1f, 0.2f).After(0.05f);
        // Starts at 0.25 s, just when the scaling above ends (0.05 + 0.2).
        bloc.ScaleTo(1.4f, 0.15f).After(0.25f);
        Carte.FlashAvant();
        Carte.CacherJaugeEtElixir(elixir: true);
        foreach (var style in (ParticleStyle[])[Etincelles.Pouf, Etincelles.Poussiere])
        {
            var source = new Particles(style) { Scale = new(Theme.Unite) };
            bloc.Add(source);
            // First among the children of bloc, so the particles are drawn behind the card.
            source.SiblingIndex = 0;
        }

        yield return Wait.For(0.9f);
    }

    private IEnumerator<Wait> DeplacerCarte2()
    {
        const float duree = 0.5f;
        // A mushroom has no level block and keeps its card in the middle; a fighter's moves left
        // by as much as the block stands to the right, at the same height.
        var place = new Vector2(niveau is null ? 0 : -230, haut - 440);
        titre.FadeAllTo(1, 0.2f).After(duree);
        bloc.ScaleTo(1.3f, duree, Ease.OutQuad);
        bloc.MoveTo(place, duree, Ease.OutQuad)
            .Then(() => bloc.MoveYTo(place.Y - 10 * Theme.Unite, 2.5f, Ease.InOutSine).Loop(backAndForth: true));
        vedette.Entrer();
        yield return Wait.For(0.6f);
    }

    private IEnumerator<Wait> Defiler()
    {
        Carte.ScaleTo(1.07f, 2, Ease.InOutSine).Loop(backAndForth: true);
        if (niveau is not null)
        {
            yield return minuterie.Run(niveau.Defiler(minuterie));
            yield return Ralentir();
            yield return Wait.For(0.2f);
        }

        foreach (var item in liste_item_resume)
        {
            item.Show();
            yield return minuterie.Run(Compter(0.5f, item.UpgradeProgress));
            // Also between the lines, so that one click hurries a single number and not the rest
            // of the list.
            yield return Ralentir();
        }
    }

    private static class Etincelles
    {
        public static readonly ParticleStyle Pouf = new("effets/confetti")
        {
            Burst = 70,
            Life = (0.8f, 1.5f),
            Speed = (3, 8),
            Drag = 2.5f,
            Gravity = new(0, -2),
            Scale = (0.25f, 0.5f),
            Rotation = (0, 360),
            Spin = (-400, 400),
            Confetti = true,
            Colors = [Palette.Nectar, Palette.Or, Palette.Ciel, Palette.VertPomme, Palette.Blanc],
            StaysBehind = false,
        };

        public static readonly ParticleStyle Poussiere = new("effets/etincelle")
        {
            Rate = 9,
            Life = (1, 1.8f),
            Area = new(2.2f, 2.2f),
            Direction = 90,
            Speed = (0.2f, 0.5f),
            Scale = (0.15f, 0.35f),
            Sizes = [0, 1, 0],
            StaysBehind = false,
        };
    }
}
