/*
 * Keeps the fruit and mushroom collections one over the other and shows one at a time. A tab click
 * goes through OnOngletSelect, which marks the tab, swaps the zones with AutoIn and asks the page
 * for a new layout. The page then gets the height of the shown collection from
 * OnResolutionChanged.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>The lower part of the older deck page: the two collections, under their tabs.</summary>
public sealed class HomeFruitsChampis : Element
{
    /// <summary>
    /// These serve both as tab IDs and as indices into zones and onglets, so both arrays must keep
    /// this order.
    /// </summary>
    public const int Fruits = 0, Champis = 1;

    private const float hauteurMin = 400;

    private readonly ZoneDeCollection[] zones;
    private readonly OngletFruitChampi[] onglets;
    private readonly Image Selector = Icones.Creer("icones/pointe", 40);

    public HomeFruitsChampis(PageHomeDeck page) : base("collections")
    {
        zones = [new HomeFruits(page), new HomeChampis(page)];
        onglets = [new(Fruits, Textes.Fruits, OnOngletSelect), new(Champis, Textes.Champis, OnOngletSelect)];
        Selector.Rotation = -90;
        this.Avec(Selector.Sous(10), onglets[Fruits].Sous(-25, x: -240), onglets[Champis].Sous(-25, x: 240)).Avec(zones);
    }

    /// <summary>
    /// At -1 no tab has been selected, so the first call of OnOngletSelect is not taken for a
    /// repeat.
    /// </summary>
    public int OngletSelect { get; private set; } = -1;

    /// <param name="force">The cards are made anew.</param>
    public void UpdateElements(bool changed, bool force)
    {
        foreach (var zone in zones) zone.UpdateElements(force);
        // Max turns the initial -1 into Fruits and keeps a tab already chosen.
        OnOngletSelect(changed ? Fruits : Math.Max(OngletSelect, Fruits));
        // OnOngletSelect returns early when the tab stays the same, so the entry has to be started
        // here.
        if (changed || force) AutoIn();
    }

    /// <returns>The height of the one that is shown, in units of the canvas.</returns>
    public float OnResolutionChanged()
    {
        // The hidden zone is laid out too, ready for a change of tab.
        var hauteurs = Array.ConvertAll(zones, zone => zone.RepositionneCartes(anim: false));
        var choisi = Math.Max(OngletSelect, Fruits);
        Onglet.Suivre(Selector, onglets[choisi].X);
        return Math.Max(hauteurs[choisi], hauteurMin);
    }

    public void OnPageQuit()
    {
        foreach (var zone in zones) zone.Out();
    }

    public void DeselectToutesLesCartes()
    {
        foreach (var zone in zones) zone.DeselectToutesLesCartes();
    }

    public void ReinitCarteID(int id, bool isChampi) => zones[isChampi ? Champis : Fruits].ReInitCarteID(id);

    public CarteDeckFruit? GetCarte(int id, bool isChampi) => zones[isChampi ? Champis : Fruits].GetCarte(id);

    private void OnOngletSelect(int id)
    {
        if (id == OngletSelect) return;

        // Set before the calls below, since AutoIn and OnResolutionChanged read it.
        OngletSelect = id;
        foreach (var onglet in onglets) onglet.Choisir(onglet.ID == id);
        AutoIn();
        PageHomeDeck.ForceResolutionChanged();
    }

    private void AutoIn()
    {
        zones[OngletSelect].In();
        // 1 - 0 is 1 and 1 - 1 is 0: this gives the other zone only while there are exactly two
        // and a tab is selected.
        zones[1 - OngletSelect].Out();
    }
}
