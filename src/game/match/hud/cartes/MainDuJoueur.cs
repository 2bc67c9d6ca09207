using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// This player's hand on the screen. A touched card rises and follows the finger onto the field; let go over a place where it may be
/// played, it is. Otherwise it goes back and stays raised: the next touch of the field takes it along again.
/// </summary>
public sealed partial class MainDuJoueur : Component
{
    private const float PosSurelevation = 10, ScaleMax = 1.075f;

    private readonly Vector2[] places = new Vector2[MesStacks.TailleMain];
    private int nectarVu = -1;
    private bool tenue;
    private bool servie;

    /// <summary>A dropped card waits for its nectar: meanwhile the hand does nothing else.</summary>
    private bool WaitingSoonReady;

    public required Carte[] Cartes { get; init; }
    public required Carte Suivante { get; init; }
    public required Element SelecteurCarte { get; init; }
    public required ViseeDeDepot Visee { get; init; }

    /// <summary>The glow over as much of the nectar as the chosen card costs; as wide as the whole gauge.</summary>
    public required Image LueurCoutCarte { get; init; }

    /// <summary>The card that is raised, -1 for none.</summary>
    public int CardSelected { get; private set; } = -1;

    /// <summary>The cards come into the hand: once a match.</summary>
    public void PopStackStartPartie()
    {
        if (servie) return;

        servie = true;
        ReadOnlySpan<float> retards = [0.22f, 0.15f, 0.33f, 0.28f];
        for (var i = 0; i < Cartes.Length; i++) Cartes[i].ScaleTo(1, 0.2f, Ease.OutBack).After(retards[i]);
    }

    public void Prendre(int place)
    {
        if (!PeutJouer) return;
        if (CardSelected != place) DeselectionCarte();

        CardSelected = place;
        tenue = true;
        var carte = Cartes[place];
        carte.SiblingIndex = int.MaxValue;
        carte.ScaleTo(ScaleMax, 0.1f, Ease.OutBack);
        SoundManager.CallSound(_IDSon.SwapPage, 0.3f);
    }

    /// <summary>The field is touched: the raised card comes.</summary>
    public void Reprendre() => tenue = CardSelected >= 0 && PeutJouer;

    protected override void OnStart()
    {
        for (var i = 0; i < Cartes.Length; i++)
        {
            places[i] = Cartes[i].Position;
            Cartes[i].Scale = default;
            Cartes[i].Montrer(MesStacks.Main[i]);
        }

        Suivante.Montrer(MesStacks.Suivante);
        Visee.EnleveSelecteur();
    }

    protected override void OnUpdate()
    {
        if (PartieController.Stop && CardSelected >= 0 && !WaitingSoonReady) DeselectionCarte();
        for (var i = 0; i < Cartes.Length; i++) Rafraichir(i);
        if (Suivante.Stack != MesStacks.Suivante) Suivante.Montrer(MesStacks.Suivante);
        nectarVu = PartieController._quantityElixir;

        MontrerCout();
        if (WaitingSoonReady || CardSelected < 0) return;
        if (!tenue) RepositionneToi(CardSelected);
        else if (Input.IsDown) AffichageCarteSurPosition();
        else PoseCarte(Input.Pointer.Phase == PointerPhase.Cancelled);
    }

    private bool PeutJouer => servie && !WaitingSoonReady && !PartieController.Stop && !PartieController.Rounding;

    /// <summary>The share of its way that a card in motion goes in this frame.</summary>
    private static float Elan => 1 - MathF.Exp(-Time.UnscaledDelta * 24);

    private void Rafraichir(int i)
    {
        var carte = Cartes[i];
        if (carte.Stack != MesStacks.Main[i]) Arriver(i);
        if (carte.Stack is not { } stack) return;

        carte.Prix = stack.Price;
        carte.Manque = 1 - Math.Min(1, PartieController.JaugeJ1.GetElixirQuantite / Math.Max(1, stack.Price));
        if (nectarVu != PartieController._quantityElixir && PartieController._quantityElixir == stack.Price && servie && i != CardSelected)
            carte.Visage.Sursauter();

        // With a full gauge the cards are impatient.
        var impatiente = PartieController.JaugeJ1.EstPleine && !PartieController.Stop && i != CardSelected;
        if (impatiente) carte.Rotation = 1.6f * MathF.Sin(Time.Now * 17 + i * 2.1f) * MathF.Max(0, MathF.Sin(Time.Now * 2.4f + i));
        else if (i != CardSelected) carte.Rotation = 0;
    }

    /// <summary>The new card comes from where it was seen waiting.</summary>
    private void Arriver(int i)
    {
        var carte = Cartes[i];
        carte.KillTweens();
        carte.Montrer(MesStacks.Main[i]);
        if (!servie) return;

        carte.WorldPosition = Suivante.WorldPosition;
        carte.Scale = Suivante.Scale;
        carte.Rotation = 0;
        carte.MoveTo(places[i], 0.28f, Ease.OutCubic).After(0.1f);
        carte.ScaleTo(1, 0.28f, Ease.OutBack).After(0.1f);
    }

    /// <summary>Puts the raised card back over its place.</summary>
    private void RepositionneToi(int i)
    {
        var (carte, part) = (Cartes[i], Elan);
        carte.Position = Vector2.Lerp(carte.Position, places[i] + new Vector2(0, PosSurelevation), part);
        carte.Scale = Vector2.Lerp(carte.Scale, new(ScaleMax), part);
        carte.Rotation *= 1 - part;
        SelecteurCarte.Active = true;
        SelecteurCarte.Position = carte.Position;
    }

    private void DeselectionCarte()
    {
        Visee.EnleveSelecteur();
        SelecteurCarte.Active = tenue = false;
        if (CardSelected < 0) return;

        var carte = Cartes[CardSelected];
        carte.MoveTo(places[CardSelected], 0.12f, Ease.OutCubic);
        carte.ScaleTo(1, 0.12f);
        carte.Rotation = 0;
        CardSelected = -1;
    }

    private void MontrerCout()
    {
        LueurCoutCarte.Active = CardSelected >= 0;
        if (CardSelected >= 0) LueurCoutCarte.FillAmount = Cartes[CardSelected].Stack!.Price / (float)JaugeNectar._maxElixir;
    }
}
