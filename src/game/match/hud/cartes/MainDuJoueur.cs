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

    /// <summary>Seconds from the start of play to each card's jump into the hand, and from the countdown to its being seen.</summary>
    private static readonly float[] sauts = [1.22f, 1.15f, 1.33f, 1.28f], apparitions = [2.55f, 2.75f, 2.45f, 2.65f];

    private Vector2[] places = [];
    private (float Taille, float Descente) repos = (1, 0);
    private int nectarVu = -1;
    private bool tenue;
    private bool StartDone;

    /// <summary>A dropped card waits for its nectar: meanwhile the hand does nothing else.</summary>
    private bool WaitingSoonReady;
    private Routine? nectarWait;

    public required Stack[] Cartes { get; init; }
    public required Stack Suivante { get; init; }
    public required Image SelecteurCarte { get; init; }
    public required ViseeDeDepot Visee { get; init; }
    public required JaugeElixir JaugeAffichee { get; init; }

    /// <summary>The card that is raised, -1 for none.</summary>
    public int CardSelected { get; private set; } = -1;

    /// <summary>A card is on its way to the field.</summary>
    public bool MovingCard => WaitingSoonReady || (tenue && Cartes[CardSelected].Y > Place(CardSelected).Y + 55);

    /// <summary>False while a card may not even be taken.</summary>
    public bool PeutJouer => StartDone && Permise && !WaitingSoonReady && !PartieController.Rounding;

    private static bool Permise => PartieController.CanPlay && !PartieController.Stop && !PartieController.StopAIS && !TutoPopUp.CantPlacer;

    /// <summary>The share of its way that a card in motion goes in this frame.</summary>
    private static float Elan => 1 - MathF.Exp(-Time.UnscaledDelta * 24);

    /// <summary>Where a card rests.</summary>
    public Vector2 Place(int i) => places[i] - new Vector2(0, repos.Descente);

    /// <summary>Fits the cards to the screen.</summary>
    public void Poser((float Taille, float Descente) cartes)
    {
        repos = cartes;
        for (var i = 0; i < places.Length; i++)
        {
            Cartes[i].Position = Place(i);
            if (StartDone) Cartes[i].Scale = new(repos.Taille);
        }
    }

    /// <summary>The cards come into the hand: once a match.</summary>
    public void PopStackStartPartie()
    {
        if (StartDone) return;

        StartDone = true;
        for (var i = 0; i < Cartes.Length; i++) Cartes[i].ScaleTo(repos.Taille, 0.2f, Ease.OutBack).After(sauts[i]);
    }

    /// <summary>After a countdown they are seen one by one.</summary>
    public void AffichageStacksInit()
    {
        for (var i = 0; i < Cartes.Length; i++)
        {
            var visage = Cartes[i].Visage;
            visage.Look.Alpha = 0;
            After(apparitions[i], () =>
            {
                visage.Look.Alpha = 1;
                visage.Sursauter();
            });
        }
    }

    public void Prendre(int place)
    {
        if (!PeutJouer || tenue || !GestionnaireStacks.CanAfficher(place)) return;
        if (CardSelected != place) DeselectionCarte();

        CardSelected = place;
        tenue = true;
        depot = default;
        var carte = Cartes[place];
        carte.SiblingIndex = int.MaxValue;
        SelecteurCarte.Tint = carte.monStack!.StackFruit.type == TypeCarte.LEGENDARY ? Palette.Fuchsia : Palette.OrClair;
        SoundManager.CallSound(_IDSon.SwapPage, 0.3f);
    }

    /// <summary>The field is touched: the raised card comes.</summary>
    public void Reprendre() => tenue = CardSelected >= 0 && PeutJouer;

    protected override void OnCreate()
    {
        places = [.. Cartes.Select(carte => carte.Position)];
        Poser(repos);
        foreach (var carte in Cartes) carte.Scale = default;
        EvenementsDePartie.PrixChanges += MajDiscount;
        EvenementsDePartie.CoupFini += CallAfficheCarte;
    }

    protected override void OnDestroy()
    {
        EvenementsDePartie.PrixChanges -= MajDiscount;
        EvenementsDePartie.CoupFini -= CallAfficheCarte;
    }

    protected override void OnUpdate()
    {
        if (!Permise && CardSelected >= 0) DeselectionCarte();
        UpdateJaugesStacks();
        CheckOtherStacks();
        UpdateImageNextFruit();

        // Dark while the link lags, or while a lesson keeps the word.
        var voilee = StartDone && !PartieController.Stop && (!PartieController.CanPlay || TutoPopUp.CantPlacer);
        Owner.Look.Tint = voilee ? Palette.GrisEteint : Palette.Blanc;
        MontrerCout();
        if (WaitingSoonReady || CardSelected < 0) return;
        if (!tenue) RepositionneToi(CardSelected);
        else if (Input.IsDown) AffichageCarteSurPosition();
        else PoseCarte(Input.Pointer.Phase == PointerPhase.Cancelled);
    }

    private void UpdateJaugesStacks()
    {
        for (var i = 0; i < Cartes.Length; i++) Rafraichir(i);
    }

    /// <summary>The cards at rest jump when the nectar comes to exactly their price.</summary>
    private void CheckOtherStacks()
    {
        if (nectarVu == PartieController._quantityElixir) return;

        nectarVu = PartieController._quantityElixir;
        if (!StartDone) return;

        for (var i = 0; i < Cartes.Length; i++)
            if (i != CardSelected && Cartes[i].monStack?.Price == nectarVu) Cartes[i].doScaleEffect();
    }

    private void UpdateImageNextFruit()
    {
        if (Suivante.monStack != MesStacks.Suivante) Suivante.Montrer(MesStacks.Suivante);
    }

    private void Rafraichir(int i)
    {
        var carte = Cartes[i];
        if (carte.monStack != MesStacks.Main[i]) Arriver(i);
        if (carte.monStack is null) return;

        var horsLecon = !GestionnaireStacks.valideEnvoit(i);
        carte.Look.Tint = horsLecon ? Palette.GrisEteint : Palette.Blanc;
        carte.Look.Alpha = GestionnaireStacks.CanAfficher(i) ? Math.Min(1, carte.Look.Alpha + Time.UnscaledDelta / 0.15f) : 0;
        carte.Remplir(PartieController.JaugeJ1);
        if (i == CardSelected) return;

        // With a full gauge the cards are impatient.
        var impatiente = PartieController.JaugeJ1.EstPleine && Permise && !horsLecon && TutoMain.id != i + 1;
        carte.Rotation = impatiente ? 1.6f * MathF.Sin(Time.Now * 17 + i * 2.1f) * MathF.Max(0, MathF.Sin(Time.Now * 2.4f + i)) : 0;
    }

    /// <summary>The new card comes from where it was seen waiting.</summary>
    private void Arriver(int i)
    {
        if (i == CardSelected) DeselectionCarte();
        var carte = Cartes[i];
        carte.Montrer(MesStacks.Main[i]);
        carte.MajDiscount(PartieController.SoldesJ1);
        if (!StartDone) return;

        carte.KillTweens();
        carte.Position = Suivante.Position;
        carte.Scale = Suivante.Scale;
        carte.MoveTo(Place(i), 0.28f, Ease.OutCubic).After(0.1f);
        carte.ScaleTo(repos.Taille, 0.28f, Ease.OutBack).After(0.1f);
    }

    private void MajDiscount()
    {
        foreach (var carte in Cartes) carte.MajDiscount(PartieController.SoldesJ1);
    }

    /// <summary>The hand nods when a play has gone through.</summary>
    private void CallAfficheCarte()
    {
        foreach (var carte in Cartes) carte.Visage.Sursauter(0.97f, duree: 0.1f);
    }

    /// <summary>Puts the raised card back over its place.</summary>
    private void RepositionneToi(int i)
    {
        var (carte, part) = (Cartes[i], Elan);
        carte.Position = Vector2.Lerp(carte.Position, Place(i) + new Vector2(0, PosSurelevation), part);
        carte.Scale = Vector2.Lerp(carte.Scale, new(repos.Taille * ScaleMax), part);
        carte.Rotation *= 1 - part;
        SelecteurCarte.Active = true;
        SelecteurCarte.Position = carte.Position;
    }

    private void DeselectionCarte()
    {
        nectarWait?.Stop();
        WaitingSoonReady = false;
        tenue = false;
        Visee.EnleveSelecteur();
        SelecteurCarte.Active = false;
        if (CardSelected < 0) return;

        var carte = Cartes[CardSelected];
        carte.MoveTo(Place(CardSelected), 0.12f, Ease.OutCubic);
        carte.ScaleTo(repos.Taille, 0.12f);
        CardSelected = -1;
    }

    private void MontrerCout()
    {
        JaugeAffichee.LueurCoutCarte.Active = CardSelected >= 0;
        if (CardSelected >= 0) JaugeAffichee.LueurCoutCarte.FillAmount = Cartes[CardSelected].monStack!.Price / (float)JaugeNectar._maxElixir;
    }
}
