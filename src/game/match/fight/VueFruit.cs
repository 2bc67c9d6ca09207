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
    public virtual void Blanchir() { }

    /// <summary>Lightning from it to another.</summary>
    public virtual void Eclair(Abs_IA cible) { }

    /// <summary>A healing ray from it to another; null ends it.</summary>
    public virtual void RayonDeSoin(Abs_IA? cible) { }

    /// <summary>A tower's queen speaks: it comes, or it has fallen.</summary>
    public virtual void Annoncer(bool arrive) { }

    /// <summary>The star for its fall flies to its place: 0 to 2 this player's, 3 to 5 the opponent's.</summary>
    public virtual void LancerEtoile(int laquelle) { }

    /// <summary>It has made one nectar.</summary>
    public virtual void Produire() { }

    /// <summary>A spell slides off.</summary>
    public virtual void Resister() { }

    /// <summary>The whole field shakes.</summary>
    public virtual void Trembler(float duree, float force) { }

    /// <summary>Its weapon follows a point of the world.</summary>
    public virtual void Pointer(Vector2 cible) { }
}
