/*
 * Switches between the two collections and keeps a badge on the tab that is not chosen. A click
 * calls back the page, which in turn calls SelectFruit or SelectChampis; both recount the badges,
 * as the chosen tab shows none. UpdateNotif can also be called alone when the cards change.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The two tabs of the collection. The one that is not chosen counts its new cards or, without any, those that can grow.</summary>
public sealed class OngletsFruitsChampis : Element
{
    private const int fruits = 0, champis = 1;

    private readonly Onglets onglets;
    private readonly int[] _nbNotif = new int[2];

    public OngletsFruitsChampis(Action OnSelectFruits, Action OnSelectChampis) : base("fruits-champis") =>
        Add(onglets = new(
            [Textes.Fruits, Textes.Champis], onglet => (onglet == fruits ? OnSelectFruits : OnSelectChampis)(), Theme.LargeurPage));

    public void SelectFruit() => Select(fruits);

    public void SelectChampis() => Select(champis);

    public void UpdateNotif()
    {
        SetNotif(champis, SharedObjects.GetChampiNew(), ModelFruitsJoueur.GetChampiUpgradable());
        SetNotif(fruits, SharedObjects.GetFruitNew(), ModelFruitsJoueur.GetFruitUpgradable());
    }

    private static void PioupApparitionPastilleNotif(Pastille pastille)
    {
        // Running tweens are finished first, since the bounce starts from the current Y and would
        // otherwise begin from a position in mid-movement.
        pastille.CompleteTweens();
        pastille.Scale = new(1.2f);
        pastille.ScaleTo(1, 0.15f, Ease.InBack);
        pastille.MoveYTo(pastille.Y + 5, 0.06f, Ease.OutBack).Loop(2, backAndForth: true);
    }

    private void Select(int onglet)
    {
        onglets.Choisi = onglet;
        UpdateNotif();
    }

    private void SetNotif(int onglet, int nouvelles, int pretes)
    {
        var pastille = onglets.PastilleDe(onglet);
        // New cards take precedence and are not added to the others: 2 new and 3 ready give a red
        // 2, 0 new and 3 ready a green 3.
        var nb = nouvelles > 0 ? nouvelles : pretes;
        // Compared before the badge and the stored count are overwritten. The badge bounces when
        // it appears or its number rises, so going from 3 to 2 stays quiet.
        var surprend = !pastille.Active || nb > _nbNotif[onglet];
        _nbNotif[onglet] = nb;
        pastille.Source = nouvelles > 0 ? Pastille.Rouge : Pastille.Verte;
        pastille.Nombre = nb > 0 && onglet != onglets.Choisi ? nb : -1;
        if (pastille.Active && surprend) PioupApparitionPastilleNotif(pastille);
    }
}
