using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>
/// This player's hand on the screen. A touched card rises and follows the finger onto the field; let go over a place where it may be
/// played, it is. Otherwise it goes back and stays raised: the next touch of the field takes it along again.
/// </summary>
public sealed partial class PlayerHand : Component
{
    private const float PosSurelevation = 10, ScaleMax = 1.075f;

    /// <summary>Seconds from the start of play to each card's jump into the hand, and from the countdown to its being seen.</summary>
    private static readonly float[] jumpTimes = [1.22f, 1.15f, 1.33f, 1.28f], appearanceTimes = [2.55f, 2.75f, 2.45f, 2.65f];

    private Vector2[] places = [];
    private (float Size, float Descent) rest = (1, 0);
    private int shownNectar = -1;
    private bool isHeld;
    private bool StartDone;

    /// <summary>A dropped card waits for its nectar: meanwhile the hand does nothing else.</summary>
    private bool WaitingSoonReady;
    private Routine? nectarWait;

    public required Stack[] Cards { get; init; }
    public required Stack Next { get; init; }
    public required Image SelecteurCarte { get; init; }
    public required DropAim Aim { get; init; }
    public required JaugeElixir ShownGauge { get; init; }

    /// <summary>The card that is raised, -1 for none.</summary>
    public int CardSelected { get; private set; } = -1;

    /// <summary>A card is on its way to the field.</summary>
    public bool MovingCard => WaitingSoonReady || (isHeld && Cards[CardSelected].Y > GetRestPosition(CardSelected).Y + 55);

    /// <summary>False while a card may not even be taken.</summary>
    public bool CanPlay => StartDone && IsAllowed && !WaitingSoonReady && !PartieController.Rounding;

    private static bool IsAllowed => PartieController.CanPlay && !PartieController.Stop && !PartieController.StopAIS && !TutoPopUp.CantPlacer;

    /// <summary>The share of its way that a card in motion goes in this frame.</summary>
    private static float FollowFactor => 1 - MathF.Exp(-Time.UnscaledDelta * 24);

    public Vector2 GetRestPosition(int i) => places[i] - new Vector2(0, rest.Descent);

    /// <summary>Fits the cards to the screen.</summary>
    public void Fit((float Size, float Descent) cards)
    {
        rest = cards;
        for (var i = 0; i < places.Length; i++)
        {
            Cards[i].Position = GetRestPosition(i);
            if (StartDone) Cards[i].Scale = new(rest.Size);
        }
    }

    /// <summary>The cards come into the hand: once a match.</summary>
    public void PopStackStartPartie()
    {
        if (StartDone) return;

        StartDone = true;
        for (var i = 0; i < Cards.Length; i++) Cards[i].ScaleTo(rest.Size, 0.2f, Ease.OutBack).After(jumpTimes[i]);
    }

    /// <summary>Shows the cards one by one, after the countdown.</summary>
    public void AffichageStacksInit()
    {
        for (var i = 0; i < Cards.Length; i++)
        {
            var front = Cards[i].Front;
            front.Look.Alpha = 0;
            After(appearanceTimes[i], () =>
            {
                front.Look.Alpha = 1;
                front.Jolt();
            });
        }
    }

    public void Take(int place)
    {
        if (!CanPlay || isHeld || !GestionnaireStacks.CanAfficher(place)) return;
        if (CardSelected != place) DeselectionCarte();

        CardSelected = place;
        isHeld = true;
        drop = default;
        var card = Cards[place];
        card.SiblingIndex = int.MaxValue;
        SelecteurCarte.Tint = card.monStack!.StackFruit.type == TypeCarte.LEGENDARY ? Palette.Fuchsia : Palette.LightGold;
        SoundManager.CallSound(_IDSon.SwapPage, 0.3f);
    }

    /// <summary>The field is touched: the raised card comes.</summary>
    public void TakeAgain() => isHeld = CardSelected >= 0 && CanPlay;

    protected override void OnCreate()
    {
        places = [.. Cards.Select(card => card.Position)];
        Fit(rest);
        foreach (var card in Cards) card.Scale = default;
        MatchEvents.PricesChanged += MajDiscount;
        MatchEvents.PlayFinished += CallAfficheCarte;
    }

    protected override void OnDestroy()
    {
        MatchEvents.PricesChanged -= MajDiscount;
        MatchEvents.PlayFinished -= CallAfficheCarte;
    }

    protected override void OnUpdate()
    {
        if (!IsAllowed && CardSelected >= 0) DeselectionCarte();
        UpdateJaugesStacks();
        CheckOtherStacks();
        UpdateImageNextFruit();

        // Dark while the link lags, or while a lesson lets no card be taken.
        var isVeiled = StartDone && !PartieController.Stop && (!PartieController.CanPlay || TutoPopUp.CantPlacer);
        Owner.Look.Tint = isVeiled ? Palette.DullGray : Palette.White;
        ShowCost();
        if (WaitingSoonReady || CardSelected < 0) return;
        if (!isHeld) RepositionneToi(CardSelected);
        else if (Input.IsDown) AffichageCarteSurPosition();
        else PoseCarte(Input.Pointer.Phase == PointerPhase.Cancelled);
    }

    private void UpdateJaugesStacks()
    {
        for (var i = 0; i < Cards.Length; i++) Refresh(i);
    }

    /// <summary>The cards at rest jump when the nectar comes to exactly their price.</summary>
    private void CheckOtherStacks()
    {
        if (shownNectar == PartieController._quantityElixir) return;

        shownNectar = PartieController._quantityElixir;
        if (!StartDone) return;

        for (var i = 0; i < Cards.Length; i++)
            if (i != CardSelected && Cards[i].monStack?.Price == shownNectar) Cards[i].doScaleEffect();
    }

    private void UpdateImageNextFruit()
    {
        if (Next.monStack != MesStacks.Next) Next.Show(MesStacks.Next);
    }

    private void Refresh(int i)
    {
        var card = Cards[i];
        if (card.monStack != MesStacks.Hand[i]) Arrive(i);
        if (card.monStack is null) return;

        var isOutsideLesson = !GestionnaireStacks.valideEnvoit(i);
        card.Look.Tint = isOutsideLesson ? Palette.DullGray : Palette.White;
        card.Look.Alpha = GestionnaireStacks.CanAfficher(i) ? Math.Min(1, card.Look.Alpha + Time.UnscaledDelta / 0.15f) : 0;
        card.ShowNectar(PartieController.GaugeJ1);
        if (i == CardSelected) return;

        // With a full gauge the cards are impatient.
        var isImpatient = PartieController.GaugeJ1.IsFull && IsAllowed && !isOutsideLesson && TutoMain.id != i + 1;
        card.Rotation = isImpatient ? 1.6f * MathF.Sin(Time.Now * 17 + i * 2.1f) * MathF.Max(0, MathF.Sin(Time.Now * 2.4f + i)) : 0;
    }

    /// <summary>The new card comes from where it was seen waiting.</summary>
    private void Arrive(int i)
    {
        if (i == CardSelected) DeselectionCarte();
        var card = Cards[i];
        card.Show(MesStacks.Hand[i]);
        card.MajDiscount(PartieController.SoldesJ1);
        if (!StartDone) return;

        card.KillTweens();
        card.Position = Next.Position;
        card.Scale = Next.Scale;
        card.MoveTo(GetRestPosition(i), 0.28f, Ease.OutCubic).After(0.1f);
        card.ScaleTo(rest.Size, 0.28f, Ease.OutBack).After(0.1f);
    }

    private void MajDiscount()
    {
        foreach (var card in Cards) card.MajDiscount(PartieController.SoldesJ1);
    }

    /// <summary>The hand nods when a play has gone through.</summary>
    private void CallAfficheCarte()
    {
        foreach (var card in Cards) card.Front.Jolt(0.97f, duration: 0.1f);
    }

    /// <summary>Puts the raised card back over its place.</summary>
    private void RepositionneToi(int i)
    {
        var (card, followFactor) = (Cards[i], FollowFactor);
        card.Position = Vector2.Lerp(card.Position, GetRestPosition(i) + new Vector2(0, PosSurelevation), followFactor);
        card.Scale = Vector2.Lerp(card.Scale, new(rest.Size * ScaleMax), followFactor);
        card.Rotation *= 1 - followFactor;
        SelecteurCarte.Active = true;
        SelecteurCarte.Position = card.Position;
    }

    private void DeselectionCarte()
    {
        nectarWait?.Stop();
        WaitingSoonReady = false;
        isHeld = false;
        Aim.EnleveSelecteur();
        SelecteurCarte.Active = false;
        if (CardSelected < 0) return;

        var card = Cards[CardSelected];
        card.MoveTo(GetRestPosition(CardSelected), 0.12f, Ease.OutCubic);
        card.ScaleTo(rest.Size, 0.12f);
        CardSelected = -1;
    }

    private void ShowCost()
    {
        ShownGauge.LueurCoutCarte.Active = CardSelected >= 0;
        if (CardSelected >= 0) ShownGauge.LueurCoutCarte.FillAmount = Cards[CardSelected].monStack!.Price / (float)NectarGauge._maxElixir;
    }
}
