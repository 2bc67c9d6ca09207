using System.Numerics;
using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Game;

/// <summary>
/// This player's hand on the screen. A touched card rises and follows the finger onto the field; let go over a place where it may be
/// played, it is. Otherwise it goes back and stays raised: the next touch of the field takes it along again.
/// </summary>
public sealed class MainDuJoueur : Component
{
    private const float leveeChoisie = 10, agrandieChoisie = 1.075f, reduiteSurLeTerrain = 1 / 2.25f;

    /// <summary>How far the nectar may be from the price for a card to wait for it.</summary>
    private const float presqueAssez = 0.35f;

    private readonly Vector2[] places = new Vector2[MesStacks.TailleMain];
    private int choisie = -1;
    private int nectarVu = -1;
    private bool tenue;
    private bool servie;

    /// <summary>A dropped card waits for its nectar: meanwhile the hand does nothing else.</summary>
    private bool attend;

    private Depot depot;

    /// <summary>Where the finger is on the lanes.</summary>
    private readonly record struct Depot(bool SurLeTerrain, Floor Voie, float X);

    public required Carte[] Cartes { get; init; }
    public required Carte Suivante { get; init; }
    public required Element Halo { get; init; }
    public required ViseeDeDepot Visee { get; init; }

    /// <summary>The glow over as much of the nectar as the chosen card costs; as wide as the whole gauge.</summary>
    public required Image LueurCout { get; init; }

    /// <summary>The card that is raised, -1 for none.</summary>
    public int Choisie => choisie;

    /// <summary>The cards come into the hand: once a match.</summary>
    public void Distribuer()
    {
        if (servie) return;

        servie = true;
        ReadOnlySpan<float> retards = [0.22f, 0.15f, 0.33f, 0.28f];
        for (var i = 0; i < Cartes.Length; i++) Cartes[i].ScaleTo(1, 0.2f, Ease.OutBack).After(retards[i]);
    }

    public void Prendre(int place)
    {
        if (!PeutJouer || !servie) return;
        if (choisie != place) Deselectionner();

        choisie = place;
        tenue = true;
        var carte = Cartes[place];
        carte.SiblingIndex = int.MaxValue;
        carte.ScaleTo(agrandieChoisie, 0.1f, Ease.OutBack);
        SoundManager.CallSound(_IDSon.SwapPage, 0.3f);
    }

    /// <summary>The field is touched: the raised card comes.</summary>
    public void Reprendre() => tenue = choisie >= 0 && PeutJouer;

    protected override void OnStart()
    {
        for (var i = 0; i < Cartes.Length; i++)
        {
            places[i] = Cartes[i].Position;
            Cartes[i].Scale = default;
            Cartes[i].Montrer(MesStacks.Main[i]);
        }

        Suivante.Montrer(MesStacks.Suivante);
        Visee.Cacher();
    }

    protected override void OnUpdate()
    {
        if (PartieController.Stop && choisie >= 0 && !attend) Deselectionner();
        for (var i = 0; i < Cartes.Length; i++) Rafraichir(i);
        if (Suivante.Stack != MesStacks.Suivante) Suivante.Montrer(MesStacks.Suivante);
        nectarVu = PartieController.quantityElixir;

        MontrerCout();
        if (attend || choisie < 0) return;
        if (!tenue) Reposer(choisie);
        else if (Input.IsDown) Suivre();
        else Lacher(Input.Pointer.Phase == PointerPhase.Cancelled);
    }

    private static bool Jouable => !PartieController.Stop && !PartieController.Rounding;

    private bool PeutJouer => Jouable && !attend;

    private void Rafraichir(int i)
    {
        var carte = Cartes[i];
        if (carte.Stack != MesStacks.Main[i]) Arriver(i);
        if (carte.Stack is not { } stack) return;

        carte.Prix = stack.Price;
        carte.Manque = 1 - Math.Min(1, PartieController.JaugeJ1.Quantite / Math.Max(1, stack.Price));
        if (nectarVu != PartieController.quantityElixir && PartieController.quantityElixir == stack.Price && servie && i != choisie)
            carte.Visage.Sursauter();

        // With a full gauge the cards are impatient.
        var impatiente = PartieController.JaugeJ1.EstPleine && !PartieController.Stop && i != choisie;
        if (impatiente) carte.Rotation = 1.6f * MathF.Sin(Time.Now * 17 + i * 2.1f) * MathF.Max(0, MathF.Sin(Time.Now * 2.4f + i));
        else if (i != choisie) carte.Rotation = 0;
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

    private void Suivre()
    {
        var carte = Cartes[choisie];
        carte.KillTweens();
        depot = SousLeDoigt();
        var (but, taille) = (Input.Position, reduiteSurLeTerrain);
        var num = carte.Stack!.StackFruit.num;
        if (depot.SurLeTerrain)
        {
            var permis = ReglesDeDepot.Permis(num, depot.Voie);
            Visee.Montrer(carte.Stack, depot.Voie, depot.X, permis);
            if (permis) but = Visee.AuDessus;
        }
        else
        {
            Visee.Cacher();
            taille = Math.Clamp(agrandieChoisie - (carte.Y - places[choisie].Y) / 250, reduiteSurLeTerrain, agrandieChoisie);
        }

        var part = 1 - MathF.Exp(-Time.UnscaledDelta * 24);
        var avant = carte.X;
        carte.WorldPosition = Vector2.Lerp(carte.WorldPosition, but, part);
        carte.Scale = Vector2.Lerp(carte.Scale, new(taille), part);
        carte.Rotation += (Math.Clamp((avant - carte.X) * 0.9f, -16, 16) - carte.Rotation) * part;
        Halo.Active = false;
    }

    private void Lacher(bool annulee)
    {
        tenue = false;
        var stack = Cartes[choisie].Stack!;
        if (annulee || !depot.SurLeTerrain || !ReglesDeDepot.Permis(stack.StackFruit.num, depot.Voie))
        {
            Visee.Cacher();
            return;
        }

        var jauge = PartieController.JaugeJ1;
        var manque = stack.Price - jauge.Quantite;
        if (stack.isFull) Jouer();
        else if (manque < presqueAssez && !jauge.EstGelee) Run(AttendreLeNectar(manque));
        else PasAssez();
    }

    private IEnumerator<Wait> AttendreLeNectar(float manque)
    {
        attend = true;
        var parUnite = (PartieController.TimeSoonOver ? 2.75f : 4) * (PartieController.JaugeJ1.Boost ? 0.8f : 1);
        yield return Wait.For(Math.Max(0.2f, manque) * parUnite + 0.5f);

        attend = false;
        if (PartieController.Stop) Deselectionner();
        else if (Cartes[choisie].Stack!.isFull) Jouer();
        else PasAssez();
    }

    private void PasAssez()
    {
        Visee.Cacher();
        AffichageInfos.AfficheMessage(ModelTexte.GetTexte(860), SKColors.Red);
    }

    private void Jouer()
    {
        var place = choisie;
        var x = ReglesDeDepot.Place(Cartes[place].Stack!.StackFruit.num, depot.Voie, depot.X);
        Deselectionner();
        GestionnaireStacks.Jouer(place, depot.Voie, x);
    }

    /// <summary>Puts the raised card back over its place.</summary>
    private void Reposer(int i)
    {
        var (carte, part) = (Cartes[i], 1 - MathF.Exp(-Time.UnscaledDelta * 24));
        carte.Position = Vector2.Lerp(carte.Position, places[i] + new Vector2(0, leveeChoisie), part);
        carte.Scale = Vector2.Lerp(carte.Scale, new(agrandieChoisie), part);
        carte.Rotation *= 1 - part;
        Halo.Active = true;
        Halo.Position = carte.Position;
        Halo.SiblingIndex = Math.Max(0, carte.SiblingIndex - 1);
    }

    private void Deselectionner()
    {
        Visee.Cacher();
        Halo.Active = tenue = false;
        if (choisie < 0) return;

        var carte = Cartes[choisie];
        carte.MoveTo(places[choisie], 0.12f, Ease.OutCubic);
        carte.ScaleTo(1, 0.12f);
        carte.Rotation = 0;
        choisie = -1;
    }

    private void MontrerCout()
    {
        LueurCout.Active = choisie >= 0;
        if (choisie >= 0) LueurCout.FillAmount = Cartes[choisie].Stack!.Price / (float)JaugeNectar.Max;
    }

    /// <summary>The finger is measured on the plane of the fighters, not on that of the hand.</summary>
    private Depot SousLeDoigt()
    {
        if (Camera.Main is not { } camera || MapController.instance is null || !Visee.Contient(Input.Position)) return default;

        var point = camera.ScreenToWorld(Input.Position);
        var voie = point.Y >= ViseeDeDepot.Milieu ? ViseeDeDepot.VoieDuHaut : ReglesDeDepot.Autre(ViseeDeDepot.VoieDuHaut);
        return new(true, voie, point.X - MapController.GetPositionSpawn(true, voie).X);
    }
}
