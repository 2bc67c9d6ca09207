/*
 * Draws one item for each slot in IACFermeAuxChampis.Pots, matched by order. A click sends the
 * slot's position to ActionsPotChampis, and ActionTerminee receives the result. If a pot opens,
 * that method starts the opening scene; whatever the result, Conclure then refreshes a sheet that
 * still exists.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>The greenhouse: a place for each mushroom pot.</summary>
public sealed class Fiche_Champis_Pots : FicheDeLIle<Fiche_Champis_Pots>
{
    private readonly Grid serre = new(columns: 2, Theme.Ecart);
    private readonly List<ItemPotFicheChampi> pots = [];

    public Fiche_Champis_Pots() : base(Textes.Serre) => Corps.Avec(Typo.Brun(Textes.SerreTexte, 30).Paragraphe(), serre);

    public static void AfficherFicheChampisPots() => Ouvrir();

    /// <summary>
    /// Does nothing when instance is null, so the opening scene can hold it without holding a
    /// sheet.
    /// </summary>
    public static void RefaireCaPropre() => instance?.Rafraichir();

    protected override void Ecrire()
    {
        foreach (var slot in IACFermeAuxChampis.Pots.Skip(pots.Count))
        {
            pots.Add(new(() => ActionsPotChampis.ActionPot(slot.position, ActionTerminee)));
            serre.Add(pots[^1]);
        }

        foreach (var (item, slot) in pots.Zip(IACFermeAuxChampis.Pots)) item.Montrer(slot);
    }

    private void ActionTerminee(ResultatActionPotChampis retour)
    {
        if (!IsDestroyed && retour == ResultatActionPotChampis.ouvre)
        {
            MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
            HomeCombatSprite.ActionPotTerminee_OuvrePot(RefaireCaPropre);
        }

        Conclure(RefusDeLIle.De(retour));
    }
}
