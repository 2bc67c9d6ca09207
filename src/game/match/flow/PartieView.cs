using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>What the player sees around the battlefield. Without a view a match runs all the same.</summary>
public sealed partial class PartieView : Component
{
    public static PartieView? Instance { get; private set; }

    /// <summary>The places for powers: this player's four, his ally's two, the opponent's two.</summary>
    public IReadOnlyList<SlotSpell> Slots { get; init; } = [];
    public IEnumerable<SlotSpell> SlotsJoueurs => Slots.Take(4);

    public void AutoriserJeu(bool jouable) { }
    public void ReformateJaugeElixir() { }
    public void UpdateView() { }
    public void HideEncarts() { }
    public void ShowEncartChampis() { }
    public void RevelerChampis() { }
    public void StartPartiePlayFX() { }
    public void FrozenStates(int lequel, bool etat) { }
    public void UpdateJaugeFantome(float completion) { }
    public void UpdateJaugeFantomeJ2(float completion) { }
    public static void UpdateJaugeGlobale() { }
    public static void BoostsStates(int lequel, bool etat) { }
    public static void AffMessage(string message, float readingTime, string materialToUse, float scale, float alpha) { }
    public static void ShowTimerBeforeEnd(int value) { }
    public static void GestionNectarOnglet(int quantite, bool gel, bool boost, bool derniereMinute) { }
    public static void UpdateTimersView(float secondes) { }
    public static void UpdateUIStars() { }
    public static void PlayFXMortSubite() { }
    public static void DisparaitreBoutonsReplay() { }
    public static void AfficheGagne() { }
    public static void AffichePerdu() { }
    public static void AfficheEgalite() { }
}
