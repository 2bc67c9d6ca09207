/*
 * Builds the requests of the menu and of the cards, such as reading the player's state, opening
 * pots, changing the name or language, editing decks and upgrading cards. Each class adds its
 * pairs to the base's in ToForm and gives its request number through For. The number goes with the
 * service named in the constructor: MenuRequest values with SERVICES_MENU, CardsRequest values
 * with SERVICES_CARTES.
 */
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

/// <summary>Asks for the player's whole state, on the way home.</summary>
public sealed class PHP_Menu_Affiche() : PHP_Base(SERVICES_MENU)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.Home);
}

public sealed class PHP_Menu_ActionPotEtoile() : PHP_Base(SERVICES_MENU)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.OpenStarPot);
}

public sealed class PHP_Menu_ActionPotGratuit() : PHP_Base(SERVICES_MENU)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.OpenFreePot);
}

public sealed class PHP_Menu_GetHistoParties() : PHP_Base(SERVICES_MENU)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.ListMatches);
}

public sealed class PHP_Menu_ChangerNom() : PHP_Base(SERVICES_MENU)
{
    public required string nouveau_nom { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.Rename).With("nouveau_nom", nouveau_nom);
}

public sealed class PHP_Menu_GetPays() : PHP_Base(SERVICES_MENU)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.ListCountries);
}

public sealed class PHP_Menu_ChangeLangue() : PHP_Base(SERVICES_MENU)
{
    public required string langue { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.ChooseLanguage).With("langue", langue);
}

/// <summary>Keeps the session alive.</summary>
public sealed class PHP_Menu_RefreshSession() : PHP_Base(SERVICES_MENU)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(MenuRequest.KeepAlive);
}

public sealed class PHP_Menu_ActionPot() : PHP_Base(SERVICES_MENU)
{
    /// <summary>
    /// For writes the number of an enum member and not its name, so each member has to keep the
    /// value of its MenuRequest counterpart.
    /// </summary>
    public enum ActionPot
    {
        COMMANDER = MenuRequest.OrderMagicPot,
        ACHETER = MenuRequest.BuyMagicPot,
        OUVRIR = MenuRequest.OpenMagicPot,
        UPGRADE = MenuRequest.SpeedUpMagicPot,
    }

    /// <summary>
    /// Has to be set before the form is built: left alone it goes out as 0.
    /// </summary>
    public ActionPot action { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(action);
}

/// <param name="type">0 declines the bonus, 1 buys it, 2 buys it and opens the pot.</param>
public sealed class PHP_Menu_ValidationBonusCombat(int type) : PHP_Base(SERVICES_MENU)
{
    /// <summary>
    /// Type 2 has a request of its own; any other value falls to DecideBonus, where cas tells
    /// buying from declining. Type 0 thus sends DecideBonus with cas=0, type 1 the same with cas=1,
    /// and type 2 sends TakeBonusAndPot with cas=0.
    /// </summary>
    public MenuRequest service_num { get; set; } = type == 2 ? MenuRequest.TakeBonusAndPot : MenuRequest.DecideBonus;
    /// <summary>
    /// Worked out once from type, as service_num is: setting one of the two later does not adjust
    /// the other.
    /// </summary>
    public bool achat { get; set; } = type == 1;

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(service_num).With("cas", achat);
}

/// <summary>Chooses a deck and, with a card and a slot, changes it.</summary>
public sealed class PHP_Menu_MajDeck() : PHP_Base(SERVICES_CARTES)
{
    public int deck_selection { get; set; }
    /// <summary>
    /// -1 stands for no change of card.
    /// </summary>
    public int fruit_maj { get; set; } = -1;

    /// <summary>"fruit" or "champignon".</summary>
    public string type_fruit { get; set; } = "fruit";
    public int position_cible { get; set; } = -1;

    public override RequestForm ToForm(int old_xml)
    {
        var form = base.ToForm(old_xml).For(CardsRequest.EditDeck).With("deck_selection", deck_selection);
        // The change needs both a card and a slot, and 0 is accepted for either. Card 5 with the
        // slot still at -1 sends deck_selection alone.
        return fruit_maj >= 0 && position_cible >= 0
            ? form.With("fruit_maj", fruit_maj).With("type_fruit", type_fruit).With("position_cible", position_cible)
            : form;
    }
}

public sealed class PHP_Menu_UpgradeCarte() : PHP_Base(SERVICES_CARTES)
{
    /// <summary>
    /// Sent without a check, unlike fruit_maj in PHP_Menu_MajDeck, so the caller has to replace the
    /// -1.
    /// </summary>
    public int fruit_to_upgrade { get; set; } = -1;

    /// <summary>"fruit" or "champignon".</summary>
    public string type_fruit { get; set; } = "fruit";

    /// <summary>The flowers that are missing are paid in gems.</summary>
    public bool achat_droplets { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For(CardsRequest.Upgrade)
        .With("fruit_to_upgrade", fruit_to_upgrade)
        .With("type_fruit", type_fruit)
        .With("achete_fleur", achat_droplets);
}
