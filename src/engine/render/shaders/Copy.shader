texture _MainTex white

[pass]
blend none
depth none

[fragment]
void main() { result = picture(); }
