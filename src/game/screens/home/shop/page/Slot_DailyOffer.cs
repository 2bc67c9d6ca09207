/*
 * Draws one card offer of the day and starts its purchase. InitDatas stores the offer and calls
 * UpdateDatas, which compares it with the player's own card and switches between the price button
 * with its gauge and the bought mark. A click on the slot or its button goes through ClickOnMe,
 * which opens the confirmation sheet or says that the card is already bought. The nested Pulse
 * animates the box and its glow while UpdateDatas keeps it enabled.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>Copies of a card, for flowers, once a day. The first one pulses until it is taken.</summary>
public sealed class Slot_DailyOffer : Abs_Slot
{
    private const float height = 510;

    private readonly Image GlowFree = Frames.Halo(0, Palette.Sun).OfSize(FixedWidth * 2.2f, height * 1.8f);
    private readonly Element ParentSlot = Frames.Box(FixedWidth, height);
    private readonly Label Titre = TextPresets.Brown(size: 32).OnOneLine(FixedWidth - 44).At(Align.Top, 0, -22);
    private readonly Label TextRarete = TextPresets.Soft().OnOneLine(FixedWidth - 44).At(Align.Top, 0, -62);
    private readonly CardFace face = new CardFace(176) { HasCost = false, HasLevel = false }.CenteredOn(Align.Top, 0, -216);
    private readonly Gauge gauge = CopiesGauge.Create(228).At(Align.Bottom, 6, 130);
    private readonly Image IcoAchat = Icons.Create("ui/icon-confirm", 76).At(Align.Bottom, 0, 92);
    private readonly Label AchatCompleted = TextPresets.Gain(size: Theme.ButtonText).OnOneLine(FixedWidth - 44).At(Align.Bottom, 0, 36);
    private readonly UpgradeMarks marks;
    private readonly Pulse pulse;
    private ModelCarteDuJour? datas;

    public Slot_DailyOffer(int ID) : base(ID, FixedWidth, height)
    {
        monBouton = new PriceButton(ClickOnMe, width: 250).CenteredOn(Align.Bottom, 0, 74);
        marks = new(gauge);
        // Pulse scales its owner, ParentSlot. The glow is added beside the box and not inside it,
        // so the beat changes its alpha but not its size.
        pulse = ParentSlot.Attach(new Pulse(GlowFree));
        this.With(GlowFree, ParentSlot.With(Titre, TextRarete, face, gauge, IcoAchat, AchatCompleted, monBouton));
        this.WhenClicked(ClickOnMe);
    }

    public PriceButton monBouton { get; }

    public void InitDatas(ModelCarteDuJour offre)
    {
        datas = offre;
        UpdateDatas();
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        var isMushroom = datas.type_carte == TypeCarte.CHAMPIGNON;
        var mine = ModelFruitsJoueur.GetCarteJoueur(datas.no_carte, isMushroom);
        // With no matching card among the player's, the whole slot is hidden and the rest keeps
        // its former contents; a later call that finds the card shows it again.
        Active = mine is not null;
        if (mine is null) return;

        Titre.Text = Wording.Card(datas.no_carte, isMushroom);
        TextRarete.In(GetColor(datas.type_carte)).Text = Wording.Rarity(datas.type_carte);
        face.Show(datas.no_carte, isMushroom).Caption = $"X{TextPresets.Number(datas.quantite)}";
        monBouton.Show(datas.prix, Icons.Flower, affordable: datas.prix <= ModelJoueur.droplets);

        var required = CopiesGauge.GetRequired(mine.typeCarte, mine.niv);
        gauge.ShowCopies(mine);
        // Without a required number there is nothing to fill towards, so the caption gives the
        // plain count of copies.
        if (required is null) gauge.Caption.Text = TextPresets.Number(mine.carte);
        // Comparing with a null requirement yields false, so the marks stay still in that case
        // too. With 12 copies and 10 required they play, until the offer is bought.
        marks.IsPlaying = !datas.achete && mine.carte >= required;

        gauge.Active = monBouton.Active = !datas.achete;
        IcoAchat.Active = AchatCompleted.Active = datas.achete;
        AchatCompleted.Text = datas.prix <= 0 ? Texts.CardReceived : Texts.Bought;
        // The pulse and its glow are switched together: disabling the pulse resets the scale but
        // leaves the glow's alpha, which hiding the image covers.
        pulse.Enabled = GlowFree.Active = ID == 0 && !datas.achete;
    }

    private static uint GetColor(TypeCarte rarity) => rarity switch
    {
        TypeCarte.RARE => Palette.BlueText,
        TypeCarte.LEGENDARY => Palette.LegendaryBanner,
        TypeCarte.CHAMPIGNON => Palette.MushroomBanner,
        _ => Palette.SoftText,
    };

    private void ClickOnMe()
    {
        if (datas is null) return;
        if (datas.achete)
        {
            AffichageInfos.AfficheMessage(Texts.CardAlreadyBought);
            return;
        }

        var price = datas.prix <= 0 ? Texts.Free : TextPresets.Colorize(Wording.Flowers(datas.prix), Palette.LightPink);
        // The confirm action carries no card of its own; the offer reaches the sheet as the second
        // argument.
        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Titre.Text, TextPresets.Times(datas.quantite), price, static () => GestionFichePrepopupAchat.BuyCard(withGems: false)),
            datas);
    }

    private sealed class Pulse(Image glow) : Component
    {
        private const float period = 0.47f, riseTime = 0.15f;

        protected override void OnUpdate()
        {
            // A triangle wave followed by a rest: strength is 0 at the start of a period, 0.5 at
            // 0.075 s, 1 at 0.15 s, 0 again at 0.3 s, and stays 0 until 0.47 s. At the peak the
            // box is 3.25% larger and the glow's alpha is 0.33.
            var strength = Math.Max(0, 1 - MathF.Abs(Time.Now % period / riseTime - 1));
            Owner.Scale = new(1 + 0.0325f * strength);
            glow.Alpha = 0.33f * strength;
        }

        /// <summary>
        /// Without this, a pulse stopped in mid-beat would leave the box enlarged.
        /// </summary>
        protected override void OnDisable() => Owner.Scale = Vector2.One;
    }
}
