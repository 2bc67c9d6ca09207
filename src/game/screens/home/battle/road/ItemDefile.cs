/*
 * Makes the road's entries in two steps: the factories fix number and height at once, while the
 * content waits in a stored action that Populate runs a single time. Arenas go through ShowArena
 * and tiers through ShowTier; both call Start for the island, panel and plates, add their own
 * parts, and end with Finish for title, button and confetti. The height has to be right before any
 * content exists, because the road stacks its entries by it. HideCards, DoFxUp and DoFxDown work
 * on what Populate has built, so they belong after it.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>A stop of the road: an island over a panel, with the cards that its arena unlocks or the badge of its tier.</summary>
public sealed class ItemDefile : Element
{
    /// <summary>In units of the world.</summary>
    private const float SizeSansCartes = 7.55f, SizeCarte = 1.05f, IntervalCarte = 0.14f, belowButton = 1.25f;

    private const float panelWidth = 904, cardWidth = 146, cardStep = 168;
    /// <summary>
    /// Measured from the entry's top, further down as the number falls: the plates at -900 lie
    /// inside the panel that begins at -810, and the first row of cards at -1048 comes below them.
    /// </summary>
    private const float islandY = -430, panelTop = -810, titleY = -900, firstRowY = -1048;

    private readonly Element island = new Element("island").CenteredOn(Align.Top, 0, islandY);
    private readonly Image FondNiveau = new() { KeepsShape = true, TakesInput = false, Size = new(820, 769) };
    private readonly List<CardFace> MesCartes = [];
    private readonly Particles Confettis = RewardParticles.Create(RewardParticles.Confetti with { Duration = 2.5f });

    private Action<ItemDefile>? populate;

    /// <param name="numero">An arena, or a tier counted on from the last arena.</param>
    private ItemDefile(int numero, int nbCartes, Action<ItemDefile> populate) : base($"arena-{numero}")
    {
        this.populate = populate;
        Size = new(Theme.PageWidth, SizeForScroller(nbCartes) * Theme.WorldUnit);
    }

    /// <summary>
    /// Negative, like the other heights. With 7 cards the entry is 9.79 units tall, so the panel
    /// ends at 1.25 - 9.79 = -8.54 units, with 1.25 units left beneath it.
    /// </summary>
    private float PanelBottom => belowButton * Theme.WorldUnit - Height;

    /// <summary>The item has its height at once, and its content from <see cref="Populate"/> on.</summary>
    public static ItemDefile GenererItem(ParamArene datas)
    {
        var cards = GetCardsOf(datas.num);
        return new(datas.num, cards.Count, item => item.ShowArena(datas, cards));
    }

    /// <inheritdoc cref="GenererItem"/>
    /// <param name="datas">The last arena, where the championship is played.</param>
    public static ItemDefile GenererItemChampionnat(ParamArene datas, ParamChampionnat championnat, int numPalier) =>
        new(datas.num + numPalier, nbCartes: 0, item => item.ShowTier(datas, championnat, numPalier));

    /// <summary>What an arena unlocks, from the common cards to the mushrooms.</summary>
    public static List<ModelFruitJoueur> GetCardsOf(int arena) =>
        [.. ParamsJeu.GetFruitsArene(arena).Concat(ParamsJeu.GetChampisArene(arena)).OrderBy(static card => card.typeCarte)];

    /// <summary>An entry's height, in units of the world.</summary>
    public static float SizeForScroller(int nbCartes)
    {
        // Rounds up: 0 cards give 0 rows, 5 give 1 and 7 give 2, hence 7.55 + 2 × 1.05 + 0.14 =
        // 9.79. Six or seven cards in rows of four also fill 2 rows, so this agrees with
        // GetCardPlace.
        var rows = (nbCartes + 4) / 5;
        return SizeSansCartes + rows * SizeCarte + Math.Max(0, rows - 1) * IntervalCarte;
    }

    /// <summary>Rows of five, each centred; six or seven cards make rows of four, so that the second is not nearly empty.</summary>
    /// <returns>Steps from the middle, and rows down.</returns>
    public static (float Column, int Row) GetCardPlace(int index, int cardCount)
    {
        // With 7 cards, index 0 lands at 0 - 1.5 = -1.5 in row 0. Index 5 becomes row 1, column 1;
        // that row holds 3 cards, so it lands at 1 - 1 = 0, the middle.
        var perRow = cardCount is 6 or 7 ? 4 : 5;
        var (row, column) = Math.DivRem(index, perRow);
        var cardsInRow = Math.Min(perRow, cardCount - row * perRow);
        return (column - (cardsInRow - 1) / 2f, row);
    }

    public void Populate()
    {
        // The road may ask twice, from its frame-by-frame filling and for a change of arena.
        // Dropping the action after its run keeps the content from being added again.
        populate?.Invoke(this);
        populate = null;
    }

    /// <summary>Until <see cref="DoFxUp"/> brings them.</summary>
    public void HideCards() => MesCartes.ForEach(static card => card.Active = false);

    /// <summary>
    /// The road cannot be closed until this routine has ended, so each card adds 0.185 s to that
    /// wait; a tier has no cards and adds none.
    /// </summary>
    public IEnumerator<Wait> DoFxUp()
    {
        Shine(Palette.White, strength: 1, delay: 0);
        Confettis.Play();
        foreach (var card in MesCartes)
        {
            yield return Wait.For(0.185f);

            Reveal(card);
        }
    }

    /// <summary>
    /// The delay starts the red flash just as the banner's overlay begins to fade, 1.85 s after its
    /// own call.
    /// </summary>
    public void DoFxDown() => Shine(Palette.BloodRed, strength: 0.9f, delay: 1.85f);

    private static void Reveal(CardFace card)
    {
        var (color, sparks) = card.Card!.typeCarte switch
        {
            TypeCarte.LEGENDARY => (Palette.Gold, 24),
            TypeCarte.CHAMPIGNON => (Palette.Mauve, 14),
            _ => (Palette.White, 7),
        };
        var burst = RewardParticles.Create(RewardParticles.Burst(color, sparks) with { Speed = (3, 8), Scale = (0.3f, 0.7f) });
        card.With(burst).Active = true;
        card.Body.PopIn(card.Body.Scale.X);
        burst.Play();
        SoundManager.CallSound(_IDSon.NouvelleCarteDebloquable, 0.25f);
    }

    private void ShowArena(ParamArene data, List<ModelFruitJoueur> cards)
    {
        Start(data, data.num, data.coupes_requises);
        if (cards.Count > 0) Add(TextPresets.Lilac(Texts.CardsToUnlock, 32).OnOneLine(400).CenteredOn(Align.Top, 0, titleY));
        foreach (var (i, card) in cards.Index()) AddCard(card, data.num, GetCardPlace(i, cards.Count));

        var name = ModelTexte.GetTexte(ModelTexte.NOMS_ARENE[data.num]);
        Finish(TextPlate.Signboard(name), Texts.PotsAndGifts, () => GestionFicheArene.AfficherFicheArenes(data));
    }

    private void ShowTier(ParamArene data, ParamChampionnat tier, int tierNumber)
    {
        var number = data.num + tierNumber;
        Start(data, number, tier.coupes);
        var emblem = Icons.Create(ChampionshipTiers.GetBadge(tierNumber), 440).At(Align.Center, 0, 30);
        emblem.Tint = ModelJoueur.arene_championnat < number ? Palette.ClosedTier : Palette.White;
        if (tierNumber > 1) island.Add(Frames.Halo(700, Palette.GoldHalo));
        island.Add(emblem);
        Add(Icons.Create(HelperImagesPots.GetSpriteImagePot(TypePot.CHAMPION_POT), 130).CenteredOn(Align.Top, 0, titleY - 28));

        // Tiers beyond the end of the list share its last name: with 3 names, tier 5 reads index
        // 2.
        var name = ModelTexte.GetTexte(ModelTexte.CHAMPION_NOM_Paliers[Math.Min(tierNumber, ModelTexte.CHAMPION_NOM_Paliers.Length) - 1]);
        Finish(TextPlate.Ribbon(name), Texts.SeeSeason, () => FicheSaison.AfficherFicheResumeSaison(tier, tierNumber));
    }

    /// <summary>
    /// For a tier, datas is the last arena while numero counts on from it. The island therefore
    /// brightens once that arena is reached, but the glow marks only the stop whose numero is the
    /// player's own.
    /// </summary>
    private void Start(ParamArene datas, int numero, int coupes)
    {
        FondNiveau.Source = HomeCombatSprite.GetAreneSprite(datas.num) ?? "";
        FondNiveau.Tint = ModelJoueur.arene_championnat < datas.num ? Palette.ClosedArena : Palette.White;
        if (ModelJoueur.arene_championnat == numero) island.With(Frames.Halo(1500, Palette.Sky), Frames.Rays(1200, Palette.HazyWhite));

        var arenaNumber = TextPlate.Dark(Texts.ArenaX.With("x", numero), maxWidth: 230);
        arenaNumber.Caption.In(Palette.Accent);
        var minCups = TextPlate.Dark($"{Icons.InText(Icons.Cup)} {TextPresets.Number(coupes)}+", maxWidth: 230);
        // The plates are placed by their centres, with their outer edges 28 inside the panel: 904
        // / 2 - 28 = 424, so a plate 230 wide is centred at -309 on the left or 309 on the right.
        var edge = panelWidth / 2 - 28;
        this.With(
            new Archipelago(side: numero % 2 == 0 ? 1 : -1, FondNiveau.Tint).CenteredOn(Align.Top),
            island.With(FondNiveau),
            Frames.Panel(panelWidth, panelTop - PanelBottom).At(Align.Top, 0, panelTop),
            arenaNumber.CenteredOn(Align.Top, arenaNumber.Width / 2 - edge, titleY),
            minCups.CenteredOn(Align.Top, edge - minCups.Width / 2, titleY));
    }

    private void Shine(uint color, float strength, float delay)
    {
        FondNiveau.Look.FlashColor = color;
        new Sequence(island).Pause(delay)
            .Add(island.ScaleTo(1.05f, 0.25f, Ease.OutQuad)).Together(Flash(0, strength, 0.25f))
            .Add(island.ScaleTo(1, 0.2f, Ease.OutQuad)).Together(Flash(strength, 0, 0.2f))
            .Start();

        Tween Flash(float from, float to, float duration) =>
            Tween.Number(from, to, duration, flash => FondNiveau.Look.Flash = flash, owner: island);
    }

    private void AddCard(ModelFruitJoueur card, int arena, (float Column, int Row) place)
    {
        // Fixed when the entry is filled and captured by the click. The road makes new entries
        // when it opens for another arena, which brings this up to date.
        var isClosed = ModelJoueur.arene_championnat < arena;
        var face = new CardFace(cardWidth) { HasCost = false, HasLevel = false }.Show(card.id, card.isChampi());
        face.IsGreyed = isClosed;
        face.CenteredOn(
            Align.Top, place.Column * cardStep, firstRowY - place.Row * (SizeCarte + IntervalCarte) * Theme.WorldUnit);
        MesCartes.Add(face.WhenClicked(Show));
        Add(face);

        void Show()
        {
            if (isClosed)
                AffichageInfos.AfficheMessage((card.isChampi() ? Texts.MushroomFoundInArena : Texts.FruitFoundInArena)
                    .With("num", arena));
            else FicheInfosFruit.AfficherInfoCarteJoueur(card.id, card.isChampi());
        }
    }

    private void Finish(TextPlate title, string caption, Action open) => this.With(
        title.CenteredOn(Align.Top, 0, panelTop + 14),
        new Button(caption, ButtonColor.Blue, open, 500).CenteredOn(Align.Top, 0, PanelBottom),
        Confettis);
}
