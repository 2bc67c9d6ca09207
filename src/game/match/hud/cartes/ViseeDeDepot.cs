using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using static Pellomar.Game.Match.Flow.ReglesDeDepot;

namespace Pellomar.Game.Match.Hud;

/// <summary>The part of the screen where cards are dropped: shows where a dragged card would land, and where it may not.</summary>
public sealed class ViseeDeDepot : Element
{
    /// <summary>World units from the feet of a floor up to what stands above them.</summary>
    private const float air = 3.3f;

    private const float largeurMarque = 165;

    private readonly Hachures interdit = new() { Tint = Palette.Interdit };
    private readonly Image marque = new("effets/marque-depot", "marque") { TakesInput = false };
    private readonly GuideDePortee guide = new();
    private readonly Label nom = new("", 26, "nom");
    private ModelStack? vise;

    public ViseeDeDepot() : base("terrain")
    {
        TakesInput = true;
        Add(interdit);
        Add(guide);
        Add(marque);
        Add(nom);
        EnleveSelecteur();
    }

    /// <summary>Where the dragged card hovers, in the world of the screen.</summary>
    public Vector2 AuDessus => ToWorld(marque.Position + new Vector2(0, Vol));

    private float Vol => vise?.isAerien == true ? 160 : 95;

    public bool Contient(Vector2 ecran) => FromScreen(ecran).Y >= Rect.Top;

    /// <param name="x">Where on the lane the fighters would come.</param>
    public void AffichageZoneSousDoigt(ModelStack stack, Floor voie, float x, bool permis)
    {
        if (vise != stack) Viser(stack);
        ResizeZonesInterdites(GestionnaireStacks.AttendLHelico ? Terrain.VoieAdverse : WhichArea(stack.StackFruit.num), dessus: !permis);
        marque.Active = permis;
        nom.Active = permis;
        guide.RemoveVortexUI();
        if (!permis) return;

        var zone = (stack.StackFruit.pouvoir as PouvoirDeCactus)?.zone ?? 0;
        marque.Size = new(zone <= 0 ? largeurMarque : zone / 2f * (voie == VoieAdverse ? 0.97f : 1), 58);
        marque.Position = this.Devant(SurLeTerrain.Place(voie, x));
        marque.Scale = new(1 + 0.05f * MathF.Sin(Time.UnscaledNow * 9));
        guide.PlacementStackHelperUI(stack.StackFruit, voie, x);

        // Over the card, where no finger hides it, and never beyond the screen.
        var marge = nom.TextWidth / 2 + 12;
        nom.Position = new(Math.Clamp(marque.X, Rect.Left + marge, Math.Max(Rect.Left + marge, Rect.Right - marge)), marque.Y + Vol + 76);
    }

    public void EnleveSelecteur()
    {
        foreach (var signe in Children) signe.Active = false;
    }

    private void Viser(ModelStack stack)
    {
        vise = stack;
        var fruit = stack.StackFruit;
        nom.Text = Quillvexs_Client.type_de_partie == TypeDePartie.ami
            ? fruit.nom
            : $"{fruit.nom}<br><size=75%>{Textes.NiveauCourtNiv.Replace("{niv}", $"{fruit.Level}", StringComparison.Ordinal)}</size>";
    }

    private void ResizeZonesInterdites(Terrain terrain, bool dessus)
    {
        interdit.Active = terrain != Terrain.LesDeux;
        if (!interdit.Active) return;

        var voie = terrain == Terrain.VoieAdverse ? SaVoie : VoieAdverse;
        var bord = M3Camera.GetMapWidth / 200;
        var pieds = SurLeTerrain.Place(voie, DernierePlaceNinja);
        var bas = this.Devant(new(terrain == Terrain.LesDeuxMaisPasAuFond ? pieds.X : -bord, pieds.Y - SurLeTerrain.Sol));
        var haut = this.Devant(new(bord, pieds.Y + air));
        interdit.Position = (bas + haut) / 2;
        interdit.Size = haut - bas;
        interdit.Alpha = dessus ? 0.9f + 0.1f * MathF.Sin(Time.UnscaledNow * 14) : 0.5f + 0.15f * MathF.Sin(Time.UnscaledNow * 5);
    }
}
