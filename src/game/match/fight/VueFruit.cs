using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>What one sees of a fighter: its puppet, life bar, effects. Where nobody looks there is none, and no rule reads it.</summary>
public class VueFruit : Component
{
    public virtual int Ordre { get; set; }
    public virtual void Preparer(Abs_IA ia) { }
    public virtual void Fantome() { }
    public virtual void Reel() { }
    public virtual void Compter(float secondes) { }
    public virtual void Eclore(int coutnectar) { }
    public virtual void Normal() { }
    public virtual void AfficherVie() { }
    public virtual void Blesser(bool poison, bool discret) { }
    public virtual void Soigner() { }
    public virtual void Montrer(Statut statut, bool actif) { }
    public virtual void Foudroyer() { }
    public virtual void Eclater() { }
    public virtual void Tomber() { }
    public virtual void Passer(bool arrive) { }
    public virtual void Coup() { }
    public virtual void Mot(Momomato.KindOfMomoma mot) { }
    public virtual void Pouf(float taille) { }
    public virtual void GrosCoeur() { }
    public virtual void Eclair() { }
}
