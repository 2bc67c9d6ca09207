/*
 * Builds the reward cards of a pot and plays their animations. Creer picks the class from the
 * reward, then Init paints the face into Dessin and calls Armer, which sets the count, the glow
 * and the unseen start state. After that the Appartion methods play the entrance from the pot and
 * end at scale 1.5, while Show, ShowDelayed and ShowComplete serve the summary and end at scale 1.
 * Armer has to come first: Reveler and Figer read overlay_arriere.Active to know whether the card
 * glows.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>A reward as a card: large as it comes out of the pot, small in the summary. This one shows a fighter.</summary>
public class CarteGainFruit : Element
{
    /// <summary>
    /// Keeps a ratio of 14 to 11, so a width of 110 would give a height of 140.
    /// </summary>
    public const float WIDTH = Theme.CarteDuDeck, HEIGHT = WIDTH * 14 / 11;

    private const float grande = 1.5f, min_alpha_overlay_arriere = 0.2f, max_alpha_overlay_arriere = 1;

    private readonly Image overlay_arriere = Cadres.Halo(WIDTH).De(WIDTH * 2, HEIGHT * 1.8f);
    private readonly Label texte = Typo.Blanc(taille: Theme.TexteNom).SurUneLigne(WIDTH - 40).ADroite().A(Align.BottomRight, -20, 14);
    /// <summary>
    /// The wait begun by ShowDelayed, kept so that Show can cancel it when it is called early.
    /// </summary>
    private Motion? attente;

    public CarteGainFruit() : base("gain")
    {
        // Behind its neighbours too: the cards' parent is a sort group.
        overlay_arriere.Order = -1;
        this.De(WIDTH, HEIGHT).Avec(overlay_arriere, Dessin, texte);
    }

    /// <summary>What the white flash covers.</summary>
    protected Element Dessin { get; } = Disposition.Zone(WIDTH, HEIGHT);

    /// <summary>Filled, and still unseen.</summary>
    public static CarteGainFruit Creer(Recompense gain)
    {
        // The arms are tried from the top, so flowers and gems are settled by their kind before
        // rarity is looked at.
        CarteGainFruit carte = gain switch
        {
            { Sorte: SorteDeRecompense.Fleurs } => new CarteGainDroplet(),
            { Sorte: SorteDeRecompense.Gemmes } => new CarteGainGem(),
            { Rarete: TypeCarte.CHAMPIGNON } => new CarteGainChampi(),
            _ => new(),
        };
        carte.Init(gain.Carte?.id ?? 0, gain.Nombre, gain.Rarete, gain.Nouvelle);
        return carte;
    }

    /// <summary>
    /// Only rare and legendary cards pass a colour; the others pass null and stay without a halo.
    /// </summary>
    public virtual void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        Peindre(id, isChampi: false, forceNewCarte);
        Armer(count, rarete is TypeCarte.RARE or TypeCarte.LEGENDARY ? HelperImagesFruits.GetCouleurRarete(rarete) : null);
    }

    public void AppartionFruit()
    {
        Entrer(y: -140);
        // Both tweens last 0.3 s, so the card has risen from -140 to 70 when the scaling ends and
        // the drop to 0 begins.
        this.ScaleTo(grande, 0.3f, Ease.OutBack).Then(() => this.MoveYTo(0, 0.2f, Ease.OutBack));
        this.MoveYTo(70, 0.3f, Ease.OutBack);
    }

    public void AppartionFruitLegendaire()
    {
        Entrer(y: 0);
        this.ScaleTo(2, 0.25f, Ease.OutBack).Then(() => this.ScaleTo(grande, 0.15f, Ease.OutBack));
    }

    public void AppartionFruitFin()
    {
        Figer(grande);
        // Figer leaves Y alone but has stopped the tweens, so nothing moves the card away again.
        Y = 0;
    }

    public void ShowDelayed(float delay)
    {
        Look.Alpha = 0;
        // A fade from 0 to 0 changes nothing on screen; it serves as a timer that calls Show.
        attente = this.FadeAllTo(0, delay).Then(Show);
    }

    public void Show()
    {
        // Without this, a card shown before its delay is over would be shown a second time.
        attente?.Kill();
        SoundManager.CallSound(_IDSon.PopFruit, 0.65f);
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.5f).After(0.1f);
        // Shrinks from the 2 that Armer set; the white flash starts to clear at 0.2 s, just as the
        // card lands.
        this.ScaleTo(1, 0.2f);
        Reveler(apres: 0.2f);
    }

    public void ShowComplete() => Figer(1);

    public void HideFruit() => Active = false;

    /// <summary>Places it by its left edge.</summary>
    public void SetX(float gauche) => X = gauche + WIDTH / 2;

    /// <summary>Places it by its upper edge.</summary>
    public void SetY(float haut) => Y = haut - HEIGHT / 2;

    protected void Peindre(int id, bool isChampi, bool nouvelle)
    {
        var face = new FaceDeCarte { AvecCout = false, AvecNiveau = false }.Montrer(id, isChampi);
        // Either source is enough to mark the card as new, and a card so marked is also recorded
        // in SharedObjects.
        face.Nouvelle = nouvelle || From_Pots_Ouverture.IsCarteDecouverte(id, isChampi);
        if (face.Nouvelle) SharedObjects.AjouterCarteNew(id, isChampi);
        Dessin.Add(face);
    }

    protected void Peindre(string image) => Dessin.Avec(
        new Image(HelperImagesFruits.GetFondCarte(TypeCarte.COMMON)).De(WIDTH, HEIGHT),
        Icones.Creer(image, WIDTH - 34).A(Align.Center, 0, 14));

    /// <param name="lueur">Null for a card that does not glow.</param>
    protected void Armer(int count, SkiaSharp.SKColor? lueur)
    {
        texte.Text = $"x{Typo.Nombre(count)}";
        Scale = new(2);
        Look.Alpha = 0;
        Dessin.Look.Flash = 1;
        // Doubles as the record of whether this card glows, for Reveler and Figer.
        overlay_arriere.Active = lueur is not null;
        overlay_arriere.Tint = lueur ?? Palette.Blanc;
        overlay_arriere.Alpha = 0;
    }

    private void Entrer(float y)
    {
        // Tweens left from an earlier phase would otherwise overwrite the start values set below.
        Arreter();
        Active = true;
        Scale = new(0.5f);
        Y = y;
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.4f);
        Reveler(apres: 0);
    }

    private void Reveler(float apres)
    {
        Dessin.Animate(static it => it.Look.Flash, static (it, blanc) => it.Look.Flash = blanc, 0, 0.3f).After(apres);
        // The halo waits a fixed 0.2 s, whatever the delay of the flash, then passes into the
        // endless pulse.
        if (overlay_arriere.Active) overlay_arriere.FadeTo(max_alpha_overlay_arriere, 0.3f).After(0.2f).Then(OverlayArriereIn);
    }

    private void Figer(float echelle)
    {
        Arreter();
        Active = true;
        Scale = new(echelle);
        Look.Alpha = 1;
        Dessin.Look.Flash = 0;
        if (overlay_arriere.Active) OverlayArriereIn();
    }

    private void Arreter()
    {
        // The drawing and the halo have tweens of their own, so each is stopped by itself.
        this.KillTweens();
        Dessin.KillTweens();
        overlay_arriere.KillTweens();
    }

    /// <summary>
    /// After Reveler the halo is already at 1, so this step holds it there for 0.8 s; after Figer
    /// it climbs from whatever alpha it had. OverlayArriereOut then swings between 1 and 0.2 until
    /// it is killed.
    /// </summary>
    private void OverlayArriereIn() => overlay_arriere.FadeTo(max_alpha_overlay_arriere, 0.8f).Then(OverlayArriereOut);

    private void OverlayArriereOut() => overlay_arriere.FadeTo(min_alpha_overlay_arriere, 0.8f).Loop(backAndForth: true);
}

public sealed class CarteGainChampi : CarteGainFruit
{
    /// <summary>
    /// A mushroom glows whatever its rarity, and its "new" mark rests on IsCarteDecouverte alone.
    /// </summary>
    public override void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        Peindre(id, isChampi: true, nouvelle: false);
        Armer(count, HelperImagesFruits.GetCouleurRarete(rarete));
    }
}

public sealed class CarteGainDroplet : CarteGainFruit
{
    /// <summary>
    /// Needs no id or rarity: a picture on the common background, with a fixed glow.
    /// </summary>
    public override void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        Peindre("boutique/fleurs-2");
        Armer(count, Palette.Fraise);
    }
}

public sealed class CarteGainGem : CarteGainFruit
{
    public override void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        Peindre("boutique/gemmes-1");
        Armer(count, Palette.Turquoise);
    }
}
