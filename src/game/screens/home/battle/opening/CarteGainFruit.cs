/*
 * Builds the card for one reward and animates it. Create picks the class and calls its Init, which
 * paints the face into Drawing and then calls SetUp, leaving the card transparent, at double scale
 * and under a full white flash. The Appartion methods bring it out large, while Show and
 * ShowDelayed bring it in at scale 1. AppartionFruitFin and ShowComplete jump straight to the end
 * state. These paths meet in Reveal or Freeze, which clear the flash and start the halo's pulse if
 * SetUp was given a glow.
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
    /// Multiplied first, so the sum stays in float: 14 / 11 on its own is an integer division and
    /// gives 1.
    /// </summary>
    public const float WIDTH = Theme.DeckCardWidth, HEIGHT = WIDTH * 14 / 11;

    private const float large = 1.5f, min_alpha_overlay_arriere = 0.2f, max_alpha_overlay_arriere = 1;

    private readonly Image overlay_arriere = Frames.Halo(WIDTH).OfSize(WIDTH * 2, HEIGHT * 1.8f);
    private readonly Label texte = TextPresets.White(size: Theme.NameText).OnOneLine(WIDTH - 40).AlignedRight().At(Align.BottomRight, -20, 14);
    private Motion? wait;

    public CarteGainFruit() : base("gain")
    {
        // Behind its neighbours too: the cards' parent is a sort group.
        overlay_arriere.Order = -1;
        this.OfSize(WIDTH, HEIGHT).With(overlay_arriere, Drawing, texte);
    }

    /// <summary>What the white flash covers.</summary>
    protected Element Drawing { get; } = Arrange.Zone(WIDTH, HEIGHT);

    /// <summary>Creates the card of a reward, still invisible.</summary>
    public static CarteGainFruit Create(Reward gain)
    {
        // Kind is tested before rarity, so flowers and gems get their own card whatever their
        // Rarity says.
        CarteGainFruit card = gain switch
        {
            { Kind: RewardKind.Flowers } => new CarteGainDroplet(),
            { Kind: RewardKind.Gems } => new CarteGainGem(),
            { Rarity: TypeCarte.CHAMPIGNON } => new CarteGainChampi(),
            _ => new(),
        };
        card.Init(gain.Card?.id ?? 0, gain.Count, gain.Rarity, gain.IsNew);
        return card;
    }

    public virtual void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        Paint(id, isMushroom: false, forceNewCarte);
        // Only these two rarities glow here; with null, SetUp switches the halo off.
        SetUp(count, rarete is TypeCarte.RARE or TypeCarte.LEGENDARY ? HelperImagesFruits.GetCouleurRarete(rarete) : null);
    }

    public void AppartionFruit()
    {
        Enter(y: -140);
        // Growth and rise both last 0.3 s, so the card settles from 70 to 0 just as the rise ends.
        // With unequal durations, two moves of Y would overlap or leave a pause.
        this.ScaleTo(large, 0.3f, Ease.OutBack).Then(() => this.MoveYTo(0, 0.2f, Ease.OutBack));
        this.MoveYTo(70, 0.3f, Ease.OutBack);
    }

    public void AppartionFruitLegendaire()
    {
        Enter(y: 0);
        this.ScaleTo(2, 0.25f, Ease.OutBack).Then(() => this.ScaleTo(large, 0.15f, Ease.OutBack));
    }

    public void AppartionFruitFin()
    {
        Freeze(large);
        Y = 0;
    }

    public void ShowDelayed(float delay)
    {
        Look.Alpha = 0;
        // A fade from 0 to 0 serves as a timer that keeps the card invisible. It is kept in a
        // field so that Show can cancel it.
        wait = this.FadeAllTo(0, delay).Then(Show);
    }

    public void Show()
    {
        // If Show is called before the delay is over, the pending call must go, or the sound and
        // the entrance would play twice.
        wait?.Kill();
        SoundManager.CallSound(_IDSon.PopFruit, 0.65f);
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.5f).After(0.1f);
        this.ScaleTo(1, 0.2f);
        // The card shrinks from the 2 set by SetUp to 1 in 0.2 s, and the flash starts to clear
        // only once it has landed.
        Reveal(after: 0.2f);
    }

    public void ShowComplete() => Freeze(1);

    public void HideFruit() => Active = false;

    /// <summary>Places it by its left edge.</summary>
    public void SetX(float left) => X = left + WIDTH / 2;

    /// <summary>Places it by its upper edge.</summary>
    public void SetY(float haut) => Y = haut - HEIGHT / 2;

    protected void Paint(int id, bool isMushroom, bool isNew)
    {
        var face = new CardFace { HasCost = false, HasLevel = false }.Show(id, isMushroom);
        // Either source is enough to mark the card as new. Painting also has a side effect: a new
        // card is registered in SharedObjects.
        face.IsNew = isNew || From_Pots_Ouverture.IsCarteDecouverte(id, isMushroom);
        if (face.IsNew) SharedObjects.AjouterCarteNew(id, isMushroom);
        Drawing.Add(face);
    }

    protected void Paint(string image) => Drawing.With(
        new Image(HelperImagesFruits.GetCardBackground(TypeCarte.COMMON)).OfSize(WIDTH, HEIGHT),
        Icons.Create(image, WIDTH - 34).At(Align.Center, 0, 14));

    /// <param name="glow">Null for a card that does not glow.</param>
    protected void SetUp(int count, SkiaSharp.SKColor? glow)
    {
        texte.Text = TextPresets.Times(count);
        Scale = new(2);
        Look.Alpha = 0;
        Drawing.Look.Flash = 1;
        // Active doubles as the record of whether this card glows; Reveal and Freeze read it
        // before they animate the halo.
        overlay_arriere.Active = glow is not null;
        overlay_arriere.Tint = glow ?? Palette.White;
        overlay_arriere.Alpha = 0;
    }

    private void Enter(float y)
    {
        // Earlier motions must end first, or they would overwrite the starting values set below.
        Halt();
        Active = true;
        Scale = new(0.5f);
        Y = y;
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.4f);
        Reveal(after: 0);
    }

    private void Reveal(float after)
    {
        Drawing.Animate(static it => it.Look.Flash, static (it, white) => it.Look.Flash = white, 0, 0.3f).After(after);
        // The halo is already full when OverlayArriereIn begins, so that first 0.8 s only holds it
        // there.
        if (overlay_arriere.Active) overlay_arriere.FadeTo(max_alpha_overlay_arriere, 0.3f).After(0.2f).Then(OverlayArriereIn);
    }

    private void Freeze(float scale)
    {
        Halt();
        Active = true;
        Scale = new(scale);
        Look.Alpha = 1;
        Drawing.Look.Flash = 0;
        if (overlay_arriere.Active) OverlayArriereIn();
    }

    /// <summary>
    /// The flash and the halo are animated on their own elements, so each is stopped separately
    /// from the card.
    /// </summary>
    private void Halt()
    {
        this.KillTweens();
        Drawing.KillTweens();
        overlay_arriere.KillTweens();
    }

    private void OverlayArriereIn() => overlay_arriere.FadeTo(max_alpha_overlay_arriere, 0.8f).Then(OverlayArriereOut);

    /// <summary>
    /// Swings between 1 and 0.2 without end, until Halt kills it.
    /// </summary>
    private void OverlayArriereOut() => overlay_arriere.FadeTo(min_alpha_overlay_arriere, 0.8f).Loop(backAndForth: true);
}

public sealed class CarteGainChampi : CarteGainFruit
{
    public override void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        // forceNewCarte is not used: for a mushroom, the look-up in Paint alone decides whether it
        // is new.
        Paint(id, isMushroom: true, isNew: false);
        SetUp(count, HelperImagesFruits.GetCouleurRarete(rarete));
    }
}

public sealed class CarteGainDroplet : CarteGainFruit
{
    /// <summary>
    /// Only the count matters here. The picture is fixed, and this Paint registers no new card.
    /// </summary>
    public override void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        Paint("shop/flowers-2");
        SetUp(count, Palette.Strawberry);
    }
}

public sealed class CarteGainGem : CarteGainFruit
{
    public override void Init(int id, int count, TypeCarte rarete, bool forceNewCarte)
    {
        Paint("shop/gems-1");
        SetUp(count, Palette.Turquoise);
    }
}
