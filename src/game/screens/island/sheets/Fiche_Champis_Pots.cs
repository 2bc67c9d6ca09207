/*
 * Shows a grid of mushroom pots, one item for each entry of IACFermeAuxChampis.Pots. A click sends
 * the pot's action, and OnActionDone refreshes the sheet after it, first starting the opening
 * scene if the pot was opened.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>The greenhouse: a place for each mushroom pot.</summary>
public sealed class Fiche_Champis_Pots : IslandSheet<Fiche_Champis_Pots>
{
    private readonly Grid grid = new(columns: 2, Theme.Gap);
    private readonly List<ItemPotFicheChampi> pots = [];

    public Fiche_Champis_Pots() : base(Texts.Greenhouse) => Body.With(TextPresets.Brown(Texts.GreenhouseText, 30).AsParagraph(), grid);

    public static void AfficherFicheChampisPots() => Open();

    public static void RefaireCaPropre() => instance?.Refresh();

    protected override void ShowValues()
    {
        // Skips the pots that already have an item, so a refresh adds only new places.
        foreach (var slot in IACFermeAuxChampis.Pots.Skip(pots.Count))
        {
            pots.Add(new(() => ActionsPotChampis.ActionPot(slot.position, OnActionDone)));
            grid.Add(pots[^1]);
        }

        foreach (var (item, slot) in pots.Zip(IACFermeAuxChampis.Pots)) item.Show(slot);
    }

    private void OnActionDone(ResultatActionPotChampis reply)
    {
        if (!IsDestroyed && reply == ResultatActionPotChampis.ouvre)
        {
            MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
            // The static callback does nothing if the sheet has gone by the time it is called.
            HomeCombatSprite.ActionPotTerminee_OuvrePot(RefaireCaPropre);
        }

        EndAction(IslandRefusal.Of(reply));
    }
}
