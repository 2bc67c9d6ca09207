using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The part of the screen where cards are dropped: shows where a dragged card would land, and where it may not.</summary>
public sealed class ViseeDeDepot : Element
{
    /// <summary>
    /// World units from the feet of the upper floor down to the middle between both floors, and from any feet up to what stands above them.
    /// </summary>
    private const float sol = 1.1f, air = 3.3f;

    private const float largeurMarque = 165;

    private readonly Hachures interdit = new() { Tint = Palette.Interdit };
    private readonly Image marque = new("effets/marque-depot", "marque") { TakesInput = false };
    private readonly Image portee = new("effets/hypnose", "portee") { Size = new(90), KeepsShape = true, Alpha = 0.75f, TakesInput = false };
    private readonly Label nom = new("", 26, "nom");
    private ModelStack? vise;

    public ViseeDeDepot() : base("terrain")
    {
        TakesInput = true;
        Add(interdit);
        Add(marque);
        Add(portee);
        Add(nom);
    }

    public static Floor VoieDuHaut => Pieds(Floor.up) > Pieds(Floor.bottom) ? Floor.up : Floor.bottom;

    /// <summary>The height in the world that parts the floors.</summary>
    public static float Milieu => Pieds(VoieDuHaut) - sol;

    /// <summary>Where the dragged card hovers, in the world of the screen.</summary>
    public Vector2 AuDessus => ToWorld(marque.Position + new Vector2(0, Vol));

    private float Vol => vise?.isAerien == true ? 160 : 95;

    public bool Contient(Vector2 ecran) => FromScreen(ecran).Y >= Rect.Top;

    public void AffichageZoneSousDoigt(ModelStack stack, Floor voie, float x, bool permis)
    {
        if (vise != stack) Viser(stack);
        ResizeZonesInterdites(ReglesDeDepot.WhichArea(stack.StackFruit.num), dessus: !permis);
        marque.Active = nom.Active = permis;
        portee.Active = false;
        if (!permis) return;

        var place = ReglesDeDepot.Place(stack.StackFruit.num, voie, x);
        marque.Position = Ici(MapController.GetPositionSpawn(true, voie) + new Vector2(place, 0));
        marque.Scale = new(1 + 0.05f * MathF.Sin(Time.UnscaledNow * 9));
        if (ReglesDeDepot.Portee(stack.StackFruit, voie, place) is var (la, but))
        {
            portee.Active = true;
            portee.Position = Ici(MapController.GetPositionSpawn(true, la) + new Vector2(but, 0.5f));
        }

        // Over the card, where neither buttons nor a finger hide it, and never beyond the screen.
        var marge = nom.TextWidth / 2 + 12;
        nom.Position = new(Math.Clamp(marque.X, Rect.Left + marge, Math.Max(Rect.Left + marge, Rect.Right - marge)), marque.Y + Vol + 76);
    }

    public void EnleveSelecteur() => interdit.Active = marque.Active = portee.Active = nom.Active = false;

    private void Viser(ModelStack stack)
    {
        vise = stack;
        var fruit = stack.StackFruit;
        var zone = (fruit.pouvoir as PouvoirDeCactus)?.zone ?? 0;
        portee.Source = fruit.pouvoir is PouvoirMonstre ? "tirs/carotte" : "effets/hypnose";
        marque.Size = new(zone > 0 ? zone / 2f : largeurMarque, 58);
        nom.Text = Quillvexs_Client.type_de_partie == TypeDePartie.ami
            ? fruit.nom
            : $"{fruit.nom}<br><size=75%>{Textes.NiveauCourtNiv.Replace("{niv}", $"{fruit.Level}", StringComparison.Ordinal)}</size>";
    }

    private void ResizeZonesInterdites(ReglesDeDepot.Terrain terrain, bool dessus)
    {
        interdit.Active = terrain != ReglesDeDepot.Terrain.LesDeux;
        if (!interdit.Active) return;

        var voie = terrain == ReglesDeDepot.Terrain.VoieAdverse ? ReglesDeDepot.SaVoie : ReglesDeDepot.VoieAdverse;
        var depart = MapController.GetPositionSpawn(true, voie);
        var debut = terrain == ReglesDeDepot.Terrain.LesDeuxMaisPasAuFond ? ReglesDeDepot.DernierePlaceNinja : -1;
        var (bas, haut) = (Ici(depart + new Vector2(debut, -sol)), Ici(depart + new Vector2(Abs_IA.TailleMap + 1, air)));
        interdit.Position = (bas + haut) / 2;
        interdit.Size = haut - bas;
        interdit.Alpha = dessus ? 0.9f + 0.1f * MathF.Sin(Time.UnscaledNow * 14) : 0.5f + 0.15f * MathF.Sin(Time.UnscaledNow * 5);
    }

    /// <summary>The point over a point of the battlefield.</summary>
    private Vector2 Ici(Vector2 monde) => FromScreen(Camera.Main!.WorldToScreen(monde));

    private static float Pieds(Floor voie) => MapController.GetPositionSpawn(true, voie).Y;
}
