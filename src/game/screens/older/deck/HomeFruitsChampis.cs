/*
 * Shows one of two collections at a time and tells the page how much height it takes.
 * UpdateElements refreshes both zones and settles the tab; a change of tab goes through
 * OnOngletSelect, which slides the zones and asks the page for a new layout, as the collections
 * differ in height.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>The lower part of the older deck page: the two collections, under their tabs.</summary>
public sealed class HomeFruitsChampis : Element
{
    /// <summary>
    /// These ids are also the indexes into zones and tabs, so both arrays must keep this order.
    /// </summary>
    public const int Fruits = 0, Mushrooms = 1;

    private const float minHeight = 400;

    private readonly CollectionZone[] zones;
    private readonly OngletFruitChampi[] tabs;
    private readonly Image Selector = Icons.Create("icons/arrowhead", 40);

    public HomeFruitsChampis(PageHomeDeck page) : base("collections")
    {
        zones = [new HomeFruits(page), new HomeChampis(page)];
        tabs = [new(Fruits, Texts.Fruit, OnOngletSelect), new(Mushrooms, Texts.Mushrooms, OnOngletSelect)];
        Selector.Rotation = -90;
        this.With(Selector.Below(10), tabs[Fruits].Below(-25, x: -240), tabs[Mushrooms].Below(-25, x: 240)).With(zones);
    }

    /// <summary>
    /// -1 until the first choice, so that the early return in OnOngletSelect lets that choice
    /// through.
    /// </summary>
    public int OngletSelect { get; private set; } = -1;

    /// <param name="force">The cards are made anew.</param>
    public void UpdateElements(bool changed, bool force)
    {
        foreach (var zone in zones) zone.UpdateElements(force);
        // Math.Max turns the initial -1 into Fruits and leaves a tab already chosen as it is.
        OnOngletSelect(changed ? Fruits : Math.Max(OngletSelect, Fruits));
        // OnOngletSelect does nothing if the tab stays the same, yet the zone may have to slide
        // back in after OnPageQuit sent both out.
        if (changed || force) AutoIn();
    }

    /// <returns>The height of the collection that is shown, in units of the canvas.</returns>
    public float OnResolutionChanged()
    {
        // The hidden collection is laid out as well, so it is in place when its tab is chosen; its
        // height is ignored.
        var heights = Array.ConvertAll(zones, zone => zone.RepositionneCartes(anim: false));
        var chosen = Math.Max(OngletSelect, Fruits);
        Tab.MoveSelector(Selector, tabs[chosen].X);
        return Math.Max(heights[chosen], minHeight);
    }

    public void OnPageQuit()
    {
        foreach (var zone in zones) zone.Out();
    }

    public void DeselectToutesLesCartes()
    {
        foreach (var zone in zones) zone.DeselectToutesLesCartes();
    }

    public void ReinitCarteID(int id, bool isChampi) => zones[isChampi ? Mushrooms : Fruits].ReInitCarteID(id);

    public CarteDeckFruit? GetCarte(int id, bool isChampi) => zones[isChampi ? Mushrooms : Fruits].GetCarte(id);

    private void OnOngletSelect(int id)
    {
        if (id == OngletSelect) return;

        OngletSelect = id;
        foreach (var tab in tabs) tab.Choose(tab.ID == id);
        AutoIn();
        PageHomeDeck.ForceResolutionChanged();
    }

    private void AutoIn()
    {
        zones[OngletSelect].In();
        // With the ids 0 and 1, one minus the chosen id is the other zone.
        zones[1 - OngletSelect].Out();
    }
}
